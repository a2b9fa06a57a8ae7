/** Draws a text as a QR code; the path that it names works for showing and saving the picture. */
export async function drawQrCode(text: string, width = 600): Promise<string> {
  const { toDataURL } = await import('qrcode')
  return toDataURL(text, { width, margin: 1 })
}
