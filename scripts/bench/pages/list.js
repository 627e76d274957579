// A plain Ionic list of the posts that the scene puts in `window.posts`, all drawn beforehand.
import '@ionic/vue/css/core.css'
import '@ionic/vue/css/structure.css'
import { IonApp, IonContent, IonIcon, IonicVue, IonItem, IonLabel, IonList } from '@ionic/vue'
import { logoInstagram } from 'ionicons/icons'
import { createApp, h } from 'vue'

const row = ({ publicationDate, providers, text, media }) =>
  h(IonItem, { button: true }, () =>
    h(IonLabel, () => [
      publicationDate.dateTime.slice(11, 16),
      ...providers.map(() => h(IonIcon, { icon: logoInstagram })),
      h('p', text),
      ...(media ?? []).map(src => h('img', { src, width: 32, height: 32, loading: 'lazy' })),
    ]),
  )

createApp({ render: () => h(IonApp, () => h(IonContent, () => h(IonList, () => window.posts.map(row)))) })
  .use(IonicVue)
  .mount('#app')
