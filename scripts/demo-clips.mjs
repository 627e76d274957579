// Films the demo service's drawings into demo/files/clips. Run it after changing one; it needs ffmpeg.
import { execFileSync } from 'node:child_process'
import { runnerImport } from 'vite'

const load = async path => (await runnerImport(path, { configFile: false })).module
const { motifs, scene } = await load('./demo/photos.ts')
const { paint } = await load('./demo/raster/paint.ts')
const { CLIP_SECONDS, clipOf, clipShapes, nameOf } = await load('./demo/areas/media/names.ts')

const RATE = 10
const FRAMES = RATE * CLIP_SECONDS

for (const motif of motifs) {
  for (const [shape, [width, height]] of Object.entries(clipShapes)) {
    const clip = clipOf(motif, shape)
    const unit = Math.min(width, height) / 100
    const drawing = scene(motif, clip.variant, width / unit, height / unit)
    // The camera glides across: motion along a line takes the fewest bytes.
    const margin = FRAMES
    const larger = [width + margin, Math.round(height * (1 + margin / width))]
    const options = [
      `-v error -y -f rawvideo -pix_fmt rgb24 -s ${larger.join('x')} -r ${RATE} -i -`,
      `-vf loop=${FRAMES - 1}:1,crop=${width}:${height}:n:(ih-oh)/2`,
      '-c:v libx264 -crf 33 -preset slow -pix_fmt yuv420p -bsf:v filter_units=remove_types=6',
      `-movflags +faststart -fflags +bitexact demo/files/clips/${nameOf(clip)}.mp4`,
    ]
    execFileSync('ffmpeg', options.join(' ').split(' '), { input: paint(drawing, ...larger).pixels })
  }
}
