/** The platform lives by the clock of its cities, wherever the computer stands. */
process.env.TZ = 'Asia/Shanghai'
