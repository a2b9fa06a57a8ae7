/** Names of values that no error report may carry, in lower case without underscores. */
const privateNames = [
  /token|passw|pwd/,
  /captcha|verif|^code$|smscode|jscode/,
  /cardcode|cardno|cardid|cardnum/,
  /idcard|idnum|idno$|authcard|authimg|realname/,
  // Identity pictures are sent for recognition under this name.
  /^url$/,
  /mobile|phone/,
  /account|bank|qrcode|alipay|wxpay/,
  /^lat$|^lng$|latitude|longitude|location|position/,
  /tracklist|polyline|^anti$/,
]

function isPrivate(name: string): boolean {
  const plain = name.toLowerCase().replaceAll(/[_-]/g, '')
  return privateNames.some((pattern) => pattern.test(plain))
}

/** A copy without private values, at any depth, in JSON texts and address queries too. */
export function withoutPrivateValues(value: unknown): unknown {
  if (typeof value === 'string') return cleanText(value)
  if (Array.isArray(value)) return value.map(withoutPrivateValues)
  if (typeof value !== 'object' || !value) return value
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !isPrivate(name))
      .map(([name, inner]) => [name, withoutPrivateValues(inner)]),
  )
}

export function cleanText(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(withoutPrivateValues(JSON.parse(text)))
    } catch {
      // Not JSON after all.
    }
  }
  return text.replaceAll(/([?&])([^?=&#\s]+)=[^&#\s]*/g, (pair, mark: string, name: string) =>
    isPrivate(name) ? `${mark}${name}=` : pair,
  )
}
