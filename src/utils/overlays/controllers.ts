// Ionic's overlays make up a good part of it, and no first screen needs one: see `dialogs`.
export {
  actionSheetController,
  alertController,
  loadingController,
  modalController,
  pickerController,
  popoverController,
  toastController,
} from '@ionic/vue'
