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

/** Puts a chosen emoji first among the recent ones, and answers them. */
export function rememberEmoji(key: 'enjoy' | 'recentEmoji', emoji: string): string[] {
  const others = recentEmojis(key).filter((one) => one !== emoji)
  const recent = [emoji, ...others].slice(0, MOST_RECENT)
  storage.set(key, recent)
  return recent
}
