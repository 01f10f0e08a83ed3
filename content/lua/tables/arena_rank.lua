-- What the season's end brings to those at the top, by places. The letter that brings it is written in the table "mail".
local rows = {}
for i, group in ipairs { { "第 1 名", 1, 1, 10 }, { "第 2、3 名", 2, 3, 8 }, { "第 4 到 10 名", 4, 10, 6 }, { "第 11 到 50 名", 11, 50, 5 }, { "第 51 到 200 名", 51, 200, 4 } } do
  rows[i] = { id = i, name = group[1], rank = { group[2], group[3] }, award = { 6101, group[4] }, mail_id = 210 + i }
end
return rows
