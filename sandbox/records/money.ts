/** An amount in yuan without a rest below one cent. */
export const cents = (yuan: number) => Math.round(yuan * 100) / 100
