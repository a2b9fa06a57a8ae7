import { storage } from '@/runtime/storage'

const listed = (emojis: string): readonly string[] => emojis.trim().split(/\s+/)

/** What comments offer. */
export const commentEmojis = listed(`
  😁 😂 😃 😄 😉 😊 ☺️ 😌 😍 😏 😒 😔 😖 😘 😚 😜 😝 😞 😠 😡 😢 😣 😥 😨 😪 😭 😰 😱 😲 😳
  😷 🙃 😋 😗 😛 🤑 🤓 😎 🤗 🙄 🤔 😩 😤 🤐 🤒 😴 😀 😆 😅 😇 🙂 😙 😟 😕 🙁 ☹️ 😫 😶 😐 😑
  😯 😦 😧 😮 😵 😬 🤕 😈 👻 🥺 🥴 🤣 🥰 🤩 🤤 🤫 🤪 🧐 🤬 🤧 🤭 🤠 🤯 🤥 🥳 🤨 🤢 🤡 🤮 🥵
  🥶 💀 👽 👾 👺 👹 🤖`)

/** What the chat offers. */
export const chatEmojis = listed(`
  😀 😃 😄 😁 😆 😅 🤣 😂 🙂 🙃 😉 😊 😇 🥰 😍 🤩 😘 😗 😚 😙 🥲 😋 😛 😜 🤪 😝 🤑 🤗 🤭 🤫
  🤔 🤐 🤨 😐 😑 😶 😏 😒 🙄 😬 🤥 😌 😔 😪 🤤 😴 😷 🤒 🤕 🤢 🤮 🤧 🥵 🥶 🥴 😵 🤯 🤠 🥳 🥸
  😎 🤓 🧐 😕 😟 🙁 😮 😯 😲 😳 🥺 😦 😧 😨 😰 😥 😢 😭 😱 😖 😣 😞 😓 😩 😫 🥱 😤 😡 😠 🤬
  😈 👿 💀 🤡 👹 👺 👻 👽 👾 🤖 😺 😸 😹 😻 😼 😽 🙀 😿 😾 🙈 🙉 🙊 💋 💌 💘 💝 💖 💗 💓 💞
  💕 💟 💔 ❤ 🧡 💛 💚 💙 💜 🤎 🖤 🤍 💯 💢 💥 💫 💦 💨 🕳 💣 💬 👁\u200D🗨 🗨 🗯 💭 💤`)

const MOST_RECENT = 8

/** The emojis that the user chose last, newest first; `enjoy` are those of comments. */
export const recentEmojis = (key: 'enjoy' | 'recentEmoji'): string[] =>
  storage.get<string[]>(key) ?? []

/** Puts a chosen emoji among the recent ones. */
type Order = (recent: string[], emoji: string) => string[]

const newestFirst: Order = (recent, emoji) => [emoji, ...recent.filter((one) => one !== emoji)]

/** A new emoji comes first, a known one keeps its entry; each choice turns the list over. */
export const turnedOver: Order = (recent, emoji) => [...new Set([...recent, emoji])].toReversed()

/** Keeps a chosen emoji among the recent ones, and answers them. */
export function rememberEmoji(
  key: 'enjoy' | 'recentEmoji',
  emoji: string,
  order = newestFirst,
): string[] {
  const recent = order(recentEmojis(key), emoji).slice(0, MOST_RECENT)
  storage.set(key, recent)
  return recent
}
