const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]
/** The check character of each remainder. */
const CHECK_CHARACTERS = '10X98765432'

const MIN_AGE = 3
const MAX_AGE = 110

/** Tells whether a text is a well-formed resident identity number, of 18 or the older 15 places. */
export class IdCardCheck {
  /** The regions that a number may begin with. */
  readonly city: Readonly<Record<string, string>> = {
    11: '北京',
    12: '天津',
    13: '河北',
    14: '山西',
    15: '内蒙古',
    21: '辽宁',
    22: '吉林',
    23: '黑龙江',
    31: '上海',
    32: '江苏',
    33: '浙江',
    34: '安徽',
    35: '福建',
    36: '江西',
    37: '山东',
    41: '河南',
    42: '湖北',
    43: '湖南',
    44: '广东',
    45: '广西',
    46: '海南',
    50: '重庆',
    51: '四川',
    52: '贵州',
    53: '云南',
    54: '西藏',
    61: '陕西',
    62: '甘肃',
    63: '青海',
    64: '宁夏',
    65: '新疆',
    71: '台湾',
    81: '香港',
    82: '澳门',
    91: '国外',
  }

  Check(value: unknown): boolean {
    const number = String(value ?? '').toUpperCase()
    if (!number) return false
    const failure = this.findFailure(number)
    if (failure) console.log(failure)
    return !failure
  }

  private findFailure(number: string): string | undefined {
    if (!this.canCheckLength(number)) return '长度不正确'
    if (!this.canCheckProvince(number)) return '城市省份不正确'
    if (!this.canCheckBirthday(number)) return '出生日期不正确'
    if (!this.canCheckParity(number)) return '检验位的检测不正确'
  }

  canCheckLength(number: string): boolean {
    return /^(\d{15}|\d{17}[\dX])$/.test(number)
  }

  canCheckProvince(number: string): boolean {
    return Object.hasOwn(this.city, number.slice(0, 2))
  }

  canCheckBirthday(number: string): boolean {
    if (number.length !== 15 && number.length !== 18) return false
    const full = this.changeFivteenToEighteen(number)
    const [year, month, day] = [full.slice(6, 10), full.slice(10, 12), full.slice(12, 14)]
    return this.verifyBirthday(year, month, day, new Date(+year, +month - 1, +day))
  }

  /** A day that does not exist has rolled over in the date, and so gives itself away. */
  verifyBirthday(year: string, month: string, day: string, date: Date): boolean {
    const isReal =
      date.getFullYear() === +year && date.getMonth() + 1 === +month && date.getDate() === +day
    const age = new Date().getFullYear() - +year
    return isReal && age >= MIN_AGE && age <= MAX_AGE
  }

  changeFivteenToEighteen(number: string): string {
    if (!/^\d{15}$/.test(number)) return number
    const digits = `${number.slice(0, 6)}19${number.slice(6)}`
    return digits + checkCharacter(digits)
  }

  canCheckParity(number: string): boolean {
    const full = this.changeFivteenToEighteen(number)
    return full.length === 18 && full[17] === checkCharacter(full)
  }
}

function checkCharacter(digits: string): string {
  const sum = WEIGHTS.reduce((total, weight, place) => total + weight * +digits[place], 0)
  return CHECK_CHARACTERS[sum % 11]
}
