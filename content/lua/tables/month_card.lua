-- Cards that last a while (time in days), and what they unlock (ids of "function"). A letter brings each day's diamonds;
-- return_rate compares all of them with what the same money buys otherwise, in percent.
local privileges = { 3001, 3002, 3003, 3004, 3005, 3006, 3007, 3008, 3009, 3010, 3011 }
return {
  { id = 1, const = "monthCard", icon = "lottery_icon", name = "街坊月卡", description = "{month_card.monthCard.time}天，{month_card.monthCard.time}封信，一封一份钻石。", time = 30, award = 300, daily_award = 60, return_rate = "700", privilege = privileges, mail = 101 },
  { id = 2, const = "yearCard", icon = "lottery_icon", name = "街坊年卡", description = "一整年都是自己人，信使跑得最熟的一条路。", time = 365, award = 2000, daily_award = 90, return_rate = "1210", privilege = privileges, mail = 103 },
}
