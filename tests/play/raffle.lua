-- The turntable: one draw, eleven for ten tickets, and none without tickets.
include "shared/account.lua"
server.seed("lucky", { password = "chestnut", level = 6, parts = { bag = { [6401] = 12 }, raffle = { since = 27 } } })
log_in("lucky", "chestnut")
open "PopLotterySysUIForm"
wait_to_see("Tex_lotteryNum", 3)
wait(0.5)
shot "stall"
expect("tickets", text "Tex_lotteryNum", "12")
tap "Btn_luckDraw"
film("one", 1.4)
expect("a second draw must wait", #sent "C2S_LotteryDraw", 1)
wait_for_form("PopBattleRewardUIForm", 4)
wait(0.4)
tap "Btn_define"
wait(0.3)
expect("tickets", text "Tex_lotteryNum", "11")

-- The thirtieth draw brings somebody.
tap "Btn_tenLuckDraw"
wait_for('front() == "PopBattleRewardUIForm"', 14, "eleven prizes")
film("somebody", 1.6)
wait_to_see("Btn_define", 2)
shot "eleven"
tap "Btn_define"
wait(0.5)
expect("tickets", text "Tex_lotteryNum", "1")
tap "Btn_ProbabilityTips"
wait(0.4)
shot "odds"
tap "Btn_probabilityRetuen"

-- Ten more can't be paid: the way to tickets is shown.
tap "Btn_tenLuckDraw"
wait_for_form("PopGetPathUIForm", 2)
expect("draws", #sent "C2S_LotteryDraw", 2)

-- Who leaves the stall while the star runs, and comes back, waits for it: its prizes are shown before another draw.
tap { x = 540, y = 1850 }
wait(0.5)
tap "Btn_luckDraw"
wait(0.3)
state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
open "PopLotterySysUIForm"
wait(0.1)
tap "Btn_luckDraw"
toast(2522)
wait_for_form("PopBattleRewardUIForm", 4)
expect("draws", #sent "C2S_LotteryDraw", 3)

-- In place of somebody who is here already come keepsakes, and the player is told why.
log_in_again("lucky", { level = 6, partners = 20, parts = { bag = { [6401] = 1 }, raffle = { since = 29 } } })
open "PopLotterySysUIForm"
wait(0.5)
tap "Btn_luckDraw"
wait_for_form("PopBattleRewardUIForm", 4)
expect("somebody new", visible "PopBattleRewardUIForm/Partner", false)
wait_for('text "Tex_TipsInfo":find "改送信物"', 2, "why there are keepsakes")
