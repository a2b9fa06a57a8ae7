/** How far the cities' clocks are ahead of world time. */
export const cityZone = '+08:00'
