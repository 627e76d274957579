import { FileOpener } from '@capacitor-community/file-opener'
import { Capacitor } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { FilePicker, type PickedFile } from '@capawesome/capacitor-file-picker'
import { isPhone } from './device'

export interface StoredFile {
  uri: string
  fileName: string
}

/** Android before 11 lets no app write among the user's documents without a permission. */
export const DOWNLOAD_DIRECTORIES = [Directory.Documents, Directory.Data]

/** A browser reads the address some time after it was handed over. */
const HANDED_OVER_FOR = 60_000

export const toWebViewAddress = (path: string): string => Capacitor.convertFileSrc(path)

/** One file. A browser gives its `blob`, a phone its `path`. */
export async function pickFile(types: readonly string[]): Promise<PickedFile | 'canceled' | undefined> {
  try {
    // Without the limit the user could pick several.
    const file = (await FilePicker.pickFiles({ types: [...types], limit: 1 })).files?.[0]
    // The plug-in's web version makes an object address that nobody asked for.
    if (file?.blob && file.webPath) URL.revokeObjectURL(file.webPath)
    return file
  } catch (error) {
    if (/pickFiles canceled/i.test(String((error as Error | undefined)?.message))) return 'canceled'
    throw error
  }
}

/** On a phone. Takes a data address, replaces a file of that name, and gives the file's address. */
export async function writeFile(path: string, data: string, directory: Directory): Promise<string> {
  return (await Filesystem.writeFile({ path, data, directory })).uri
}

/** Puts the file among the browser's downloads. */
export function downloadInBrowser(blob: Blob, fileName: string) {
  const href = URL.createObjectURL(blob)
  Object.assign(document.createElement('a'), { href, download: fileName }).click()
  setTimeout(() => URL.revokeObjectURL(href), HANDED_OVER_FOR)
}

/** With another app. A browser saves it, since a tab wouldn't know its name; the address is used up then. */
export async function openStoredFile({ uri, fileName }: StoredFile, contentType: string) {
  if (isPhone()) return FileOpener.open({ filePath: uri, contentType })
  downloadInBrowser(await (await fetch(uri)).blob(), fileName)
  URL.revokeObjectURL(uri)
}
