-- The richest player that measurements use fits into the protocol's frames.

control {seed = "rich", password = "secret", partners = 300, items = 2000, equipment = 500, shops = 2}
login "rich"
local replies = load_player()
equal(#replies[1016].LisCard, 300)
equal(#replies[1064].CardScoreFroms, 300)
equal(#replies[1022].Items, 2000)
equal(#replies[2850 - 1000].Equips, 500)
equal(#replies[1071].ShopInfos, 1)

-- The first card has 90 by itself; its piece, with a level, a star and a refining line, adds the rest.
equal(replies[1016].LisCard[1].Cook, 90 + 5 + 10 + 100 + 1000)
equal(replies[1016].LisCard[2].Extend, 40 + 7)
