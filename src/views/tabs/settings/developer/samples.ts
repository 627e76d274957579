/*
 * Holds one ready-made notice, its media and picture addresses built once from the service origin
 * as the module loads.
 */
import { buildSettings } from '@/settings/build'

/**
 * The origin must end in a slash, since none is added before "demo/"; `path` starts without one.
 */
const onService = (path: string) => `${buildSettings.serviceOrigin}demo/${path}`

/** With the pictures and videos of the demo service. */
export const sampleNotice = {
  mediaUrls: ['wide.mp4', 'photo.jpg', 'upright.mp4'].map(name => onService(`legacy-media/samples/${name}`)),
  clipboardText: 'Ya está aquí el café de temporada.\n\nTostado esta misma semana.\n\n¡Ven a probarlo! #café',
  bodyText:
    'Asegúrate de tener Instagram instalado y la sesión iniciada en el perfil en el que quieres publicar.',
  picture: onService('pictures/instagram/cafelumbre.svg'),
  account: 'cafelumbre',
}
