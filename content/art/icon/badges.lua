-- Frames and marks that tell rank, post, side and kind. Each returns its width, its height and what is drawn.
local iso = dofile(content .. "/art/parts/iso.lua")
local palette = dofile(content .. "/palette.lua")
local mix = iso.mix
local made = {}

local function pen(width) return ('stroke="$ink" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round"'):format(width) end

-- The cells of partners and their frames, plain to rare.
for rank = 1, 5 do
  local colour = palette["rank" .. rank]
  made["color_card_" .. rank] = { 200, 240, border = 44, ('<rect x="6" y="10" width="188" height="228" rx="30" fill="$shadow" opacity="0.2"/><rect x="6" y="5" width="188" height="226" rx="30" fill="%s" %s/><rect x="20" y="19" width="160" height="198" rx="18" fill="%s"/><path d="M34 180 V52 q0 -18 18 -18 h70 Z" fill="$white" opacity="0.28"/>')
    :format(colour, pen(6), mix(colour, "#fff5df", 0.62)) }
  made["color_mgr_" .. rank] = { 160, 160, ('<circle cx="80" cy="84" r="72" fill="$shadow" opacity="0.2"/><circle cx="80" cy="79" r="72" fill="%s" %s/><circle cx="80" cy="79" r="58" fill="%s" stroke="$ink" stroke-opacity="0.4" stroke-width="3"/>'):format(colour, pen(6), mix(colour, "#fff5df", 0.7)) }
  made["color_equip_" .. rank] = { 160, 160, ('<path d="M50 8 H110 L152 50 V110 L110 152 H50 L8 110 V50 Z" fill="%s" %s/><path d="M56 24 H104 L136 56 V104 L104 136 H56 L24 104 V56 Z" fill="%s" stroke="$ink" stroke-opacity="0.4" stroke-width="3"/>'):format(colour, pen(6), mix(colour, "#fff5df", 0.7)) }
end

-- The three ranks of partners by name.
local words = {
  shishi = { 3, [[M-8 47Q-9 47 -14 46Q-20 44 -30 39Q-41 35 -54 26Q-61 37 -76 42Q-89 47 -93 47Q-95 47 -95 45Q-95 44 -92 42Q-86 40 -80 38Q-66 32 -61 23L-66 19Q-72 15 -78 15L-82 16Q-86 16 -86 12Q-86 9 -84 9Q-82 9 -79 9Q-70 9 -63 13L-58 16Q-58 16 -58 16Q-58 16 -57 14Q-56 11 -55 4L-69 5L-69 6Q-69 8 -72 8Q-74 8 -75 7Q-77 6 -77 4L-77 2Q-77 1 -79 -15Q-79 -18 -80 -20Q-81 -22 -81 -22Q-81 -24 -79 -24Q-77 -24 -73 -22L-54 -23L-54 -36Q-54 -39 -55 -40Q-56 -41 -56 -42Q-56 -43 -54 -43Q-53 -43 -50 -42Q-48 -42 -47 -41Q-46 -40 -46 -38Q-46 -31 -46 -24L-25 -25Q-23 -25 -21 -23Q-19 -22 -19 -21Q-19 -20 -19 -20Q-20 -19 -23 -3Q-20 0 -20 1Q-20 2 -21 3Q-22 3 -47 4Q-48 14 -51 20Q-26 35 -4 40Q-2 40 -2 42L-3 43Q-5 47 -8 47ZM-47 -3 -30 -4 -28 -18 -46 -17Q-46 -10 -47 -3ZM-70 -2 -55 -2Q-54 -8 -54 -16L-72 -16ZM31 -15Q30 -15 28 -18Q23 -25 17 -30Q16 -31 16 -32Q16 -33 17 -35Q18 -36 19 -36Q20 -36 22 -34Q24 -33 26 -31Q28 -28 31 -26Q33 -24 34 -22Q36 -20 36 -19Q36 -18 34 -16Q32 -15 31 -15ZM58 30Q54 26 48 20Q47 20 47 18Q47 18 49 16Q50 15 51 15Q52 15 58 20Q64 26 64 27Q64 28 63 30Q62 32 60 32Q59 32 58 30ZM74 49Q74 49 70 47Q67 46 62 43Q57 40 57 38Q57 36 58 36Q59 36 62 37Q65 39 72 40L72 12L45 14Q43 14 41 13Q40 12 38 8Q38 8 38 7Q38 6 39 6Q40 6 41 7Q42 7 44 7L72 6V4Q72 1 70 -1Q70 -2 70 -3Q70 -4 71 -4Q72 -4 75 -3Q77 -2 78 -2Q79 -1 79 0V5L86 5Q87 5 88 4Q89 4 90 4Q91 4 93 5Q94 6 95 7Q96 8 96 9Q96 11 94 11L79 12Q79 40 80 43Q80 46 78 47Q76 49 74 49ZM44 -3Q41 -3 39 -5Q38 -6 37 -9Q36 -9 36 -10Q36 -11 38 -11Q38 -11 39 -10Q40 -10 43 -10L62 -11V-21L50 -20Q46 -20 45 -21Q44 -22 43 -24Q42 -26 42 -26Q42 -28 43 -28Q44 -28 45 -27Q46 -27 49 -27L62 -27V-38Q62 -40 61 -42Q60 -43 60 -44Q60 -45 62 -45Q63 -45 65 -44Q68 -43 69 -43Q69 -42 69 -41V-28Q80 -28 82 -29Q83 -29 84 -29Q84 -29 87 -28Q89 -26 89 -24Q89 -23 86 -22L69 -21V-11L87 -12Q90 -12 91 -13Q92 -13 93 -13Q94 -13 97 -11Q99 -9 99 -8Q99 -6 96 -6ZM23 42H22Q21 42 19 41Q18 40 16 38Q15 37 15 36Q15 35 17 34Q19 34 21 33L22 -1L12 0Q8 0 6 -2Q4 -4 4 -5Q4 -7 6 -7Q8 -6 9 -6Q10 -6 26 -8Q27 -8 29 -7Q31 -6 31 -4Q31 -3 29 -2L28 29Q29 29 34 25Q39 21 41 21Q42 21 42 22Q42 23 40 25Q39 26 34 32Q28 38 26 40Q24 42 23 42Z]] },
  chuanqi = { 4, [[M-75 48Q-77 48 -79 47Q-81 45 -81 43Q-81 43 -81 41Q-80 39 -80 -5Q-83 -1 -88 4Q-94 10 -96 10Q-97 10 -97 9Q-97 8 -96 6Q-86 -6 -78 -22Q-70 -35 -70 -39Q-70 -40 -71 -41Q-71 -43 -69 -43Q-68 -43 -66 -42Q-62 -40 -62 -38Q-62 -37 -63 -34Q-67 -25 -73 -16L-73 46Q-73 48 -75 48ZM-26 48Q-28 48 -29 47Q-41 36 -50 30Q-51 29 -51 28Q-51 27 -50 25Q-49 24 -48 24Q-46 24 -37 31Q-28 23 -22 15Q-50 17 -51 17Q-51 17 -52 17Q-53 17 -55 15Q-56 14 -56 12Q-56 12 -56 11Q-54 6 -52 -1L-64 0Q-69 0 -71 -6Q-71 -6 -71 -7Q-71 -8 -70 -8Q-69 -8 -68 -7Q-67 -7 -64 -7L-50 -8L-47 -18Q-54 -18 -56 -18Q-59 -18 -61 -21Q-62 -23 -62 -24Q-62 -25 -60 -25Q-60 -25 -59 -24Q-58 -24 -55 -24L-45 -24Q-41 -37 -41 -38Q-41 -40 -42 -41Q-42 -42 -42 -42Q-42 -43 -40 -43Q-39 -43 -36 -42Q-34 -40 -34 -38Q-34 -38 -37 -25Q-20 -26 -19 -26Q-18 -27 -17 -27Q-17 -27 -14 -25Q-12 -23 -12 -22Q-12 -20 -15 -20L-39 -18L-42 -8L-13 -9Q-10 -10 -9 -10Q-8 -10 -7 -10Q-6 -10 -5 -9Q-4 -8 -3 -7Q-2 -6 -2 -5Q-2 -4 -5 -3L-44 -1L-48 10L-18 8Q-14 8 -13 9Q-11 11 -11 12Q-11 13 -12 14Q-13 15 -13 15Q-20 25 -32 35Q-27 39 -24 41Q-23 43 -23 44Q-23 45 -24 47Q-25 48 -26 48ZM25 -6Q22 -6 22 -8Q22 -9 25 -10Q40 -16 43 -25Q24 -24 23 -24Q20 -24 18 -27L17 -29Q17 -30 18 -30Q19 -30 20 -30Q21 -30 23 -30Q24 -30 45 -31Q46 -34 46 -37Q46 -41 46 -41Q45 -42 45 -43Q45 -43 45 -44Q45 -45 46 -45Q47 -45 49 -44Q54 -43 54 -40Q54 -36 53 -32Q73 -33 74 -33Q75 -34 76 -34Q77 -34 79 -33Q80 -32 81 -30Q82 -29 82 -28Q82 -27 79 -27L51 -25L51 -24Q61 -21 74 -16Q76 -16 76 -14Q76 -12 74 -11Q73 -9 72 -9Q72 -9 71 -9Q71 -9 66 -12Q62 -14 48 -19Q44 -12 35 -9Q28 -6 25 -6ZM72 48Q69 48 57 41Q51 37 51 36Q51 34 52 34Q54 34 56 35Q59 36 63 37Q66 38 69 39L69 -1L9 2Q6 2 5 1Q4 0 4 -1Q3 -3 3 -4Q3 -5 4 -5Q6 -5 8 -5Q9 -5 88 -9L92 -9Q94 -9 96 -7Q98 -6 98 -4Q98 -3 95 -2L77 -1L77 39L77 43Q77 46 75 47Q74 48 72 48ZM32 33Q30 33 28 32Q26 30 26 28Q27 26 27 24Q27 24 26 19Q25 10 24 9Q23 7 23 6Q23 5 25 5Q27 5 32 7L52 6Q54 6 56 8Q57 9 57 10Q57 11 57 12Q57 12 55 22Q58 24 58 26Q58 27 57 27Q56 28 34 29L35 30Q35 33 32 33ZM34 22 48 22 49 13 33 14Z]] },
  wushuang = { 5, [[M-96 46Q-98 46 -98 44Q-98 43 -95 41Q-76 32 -68 18Q-62 9 -60 -2L-84 -1Q-86 -1 -88 -2Q-91 -3 -92 -7Q-92 -8 -90 -8Q-90 -8 -89 -8Q-88 -8 -86 -8Q-84 -8 -58 -9Q-57 -17 -56 -29L-72 -28L-75 -28Q-78 -28 -80 -30Q-81 -32 -81 -33Q-81 -35 -80 -35Q-80 -35 -79 -35Q-78 -34 -75 -34Q-74 -34 -31 -37Q-28 -37 -27 -37Q-26 -38 -25 -38Q-24 -38 -23 -37Q-21 -36 -20 -34Q-19 -33 -19 -32Q-19 -31 -22 -30L-49 -29Q-49 -18 -50 -10L-21 -11Q-18 -12 -17 -12Q-16 -12 -15 -12Q-14 -12 -13 -11Q-9 -8 -9 -7Q-9 -5 -12 -5L-51 -3Q-55 14 -63 24Q-72 35 -84 41Q-89 43 -92 44Q-96 46 -96 46ZM-28 44Q-39 44 -43 43Q-50 41 -50 33L-49 5Q-49 2 -50 1Q-50 0 -50 -1Q-50 -2 -49 -2Q-47 -2 -45 -1Q-43 -1 -42 0Q-41 1 -41 2L-42 32Q-42 35 -39 36Q-36 37 -29 37Q-22 37 -19 36Q-17 36 -16 35Q-15 34 -14 32Q-13 30 -11 17Q-10 12 -9 12Q-6 12 -6 25Q-6 32 -7 35Q-8 39 -10 41Q-13 43 -17 44Q-22 44 -28 44ZM93 47Q91 47 82 37Q74 28 67 16Q59 28 49 37Q40 46 37 46Q36 46 36 44Q36 43 38 41Q53 27 63 10Q55 -5 51 -17Q50 -19 50 -20Q50 -22 52 -22Q53 -23 54 -23Q56 -23 57 -21Q61 -8 67 2Q74 -11 77 -27Q51 -25 50 -25Q47 -25 45 -31Q45 -33 46 -33L51 -32Q52 -32 81 -34L82 -34Q85 -34 87 -31Q87 -30 87 -30Q87 -29 87 -28Q86 -28 86 -28Q81 -8 71 10Q82 28 98 40Q99 41 99 42Q99 43 97 45Q95 47 93 47ZM4 43Q3 43 3 42Q3 41 4 39Q18 24 26 6Q20 -4 14 -10Q13 -12 13 -13Q13 -14 14 -15Q16 -16 17 -16Q18 -16 29 -2Q34 -12 35 -24L16 -22Q12 -22 11 -23Q10 -24 9 -26Q8 -28 8 -29Q8 -30 10 -30L14 -29L39 -31Q41 -31 43 -30Q45 -28 45 -27Q45 -26 44 -25Q44 -25 43 -20Q40 -8 35 5Q41 13 48 22Q49 24 49 25Q49 26 48 28Q47 28 46 29Q45 30 44 30Q43 30 42 28Q37 20 31 12Q24 25 14 35Q6 43 4 43Z]] },
}
for name, word in pairs(words) do
  local colour = palette["rank" .. word[1]]
  made["color_card_" .. name] = { 260, 110, ('<path d="M12 55 L42 12 H218 L248 55 L218 98 H42 Z" fill="%s" %s/><path d="M26 55 L50 22 H210 L234 55 L210 88 H50 Z" fill="none" stroke="$white" stroke-width="4" opacity="0.6"/><g transform="translate(130 55) scale(0.68)"><path d="%s" fill="none" %s/><path d="%s" fill="$white"/></g>')
    :format(colour, pen(6), word[2], pen(14), word[2]) }
end

-- Who does what: promoter, cook, waiter, cashier.
local posts = {
  { "$tomato", '<path d="M24 42 L58 26 V74 L24 60 Z" fill="$white"/><path d="M14 42 H26 V60 H14 Z" fill="$white"/><path d="M30 62 L36 78 H46 L42 66" fill="$white"/><path d="M68 38 L78 32 M70 50 H82 M68 62 L78 68" fill="none" stroke="$white" stroke-width="6"/>' },
  { "$accent", '<path d="M28 56 C10 52 16 28 34 32 C38 18 60 18 64 32 C82 28 88 52 70 56 L68 76 H30 Z" fill="$white"/><path d="M30 66 H68" fill="none"/>' },
  { "$sea", '<path d="M20 62 Q20 32 48 32 Q76 32 76 62 Z" fill="$white"/><circle cx="48" cy="28" r="5" fill="$white"/><path d="M14 68 H82" fill="none" stroke="$white" stroke-width="8"/>' },
  { "$leaf", '<circle cx="48" cy="50" r="25" fill="$glow"/><path d="M48 36 C42 42 36 46 36 54 C36 61 41 64 48 64 C55 64 60 61 60 54 C60 46 54 42 48 36 Z" fill="$rank5"/>' },
}
for i, post in ipairs(posts) do
  made["color_post_" .. i] = { 96, 100, ('<circle cx="48" cy="50" r="43" fill="%s" %s/><g stroke="$ink" stroke-width="4.5" stroke-linejoin="round" stroke-linecap="round">%s</g>'):format(post[1], pen(5.5), post[2]) }
end
local function tab(colour) return { 190, 72, border = 34, ('<path d="M5 5 H185 L172 36 L185 67 H5 Z" fill="%s" %s/>'):format(colour, pen(5.5)) } end
made.post_tab_1, made.post_tab_2, made.post_tab_3, made.post_tab_4, made.post_tab_99 = tab "$tomato", tab "$accent", tab "$sea", tab "$leaf", tab "$rank4"

-- The three ways to win a cooking duel.
local camps = {
  warrior = { "$tomato", '<path d="M60 18 C72 40 92 48 90 74 C90 94 76 104 60 104 C44 104 30 94 30 74 C30 62 38 56 42 46 C48 54 52 54 54 48 C58 38 54 28 60 18 Z" fill="$glow"/><path d="M60 64 C70 74 74 80 72 90 C70 98 64 100 60 100 C54 100 48 96 48 88 C48 78 56 74 60 64 Z" fill="$white" stroke-width="4"/>' },
  wisdom = { "$sea", '<path d="M22 36 Q42 28 60 42 Q78 28 98 36 V88 Q78 80 60 94 Q42 80 22 88 Z" fill="$white"/><path d="M60 42 V94 M34 50 Q44 48 50 54 M34 64 Q44 62 50 68 M86 50 Q76 48 70 54 M86 64 Q76 62 70 68" fill="none" stroke-width="4"/>' },
  king = { "$rank4", '<path d="M24 86 L20 38 L42 58 L60 26 L78 58 L100 38 L96 86 Z" fill="$glow"/><path d="M24 86 H96 V98 H24 Z" fill="$rank5"/><circle cx="60" cy="70" r="7" fill="$tomato" stroke-width="4"/>' },
}
for name, camp in pairs(camps) do
  local inside = ('<circle cx="60" cy="60" r="54" fill="%s" %s/><g transform="translate(8.4 8.4) scale(0.86)" stroke="$ink" stroke-width="6" stroke-linejoin="round">%s</g>'):format(camp[1], pen(6), camp[2])
  made["camp_" .. name] = { 120, 120, inside }
  made["camp_" .. name .. "_min"] = { 64, 64, '<g transform="scale(0.533)">' .. inside .. "</g>" }
end

-- Skills: a plate in the colour of its side, and what it does.
local function skill(name, colour, mark)
  made["skill_" .. name] = { 140, 140, ('<rect x="6" y="6" width="128" height="128" rx="34" fill="%s" %s/><path d="M20 74 V42 q0 -22 22 -22 h34 Z" fill="$white" opacity="0.22"/><g stroke="$ink" stroke-width="5.5" stroke-linejoin="round" stroke-linecap="round">%s</g>'):format(colour, pen(6), mark) }
end
skill("flame", "$tomato", '<path d="M70 24 C84 48 106 58 104 86 C102 108 88 118 70 118 C52 118 38 108 36 86 C36 70 46 64 50 52 C58 62 62 60 64 54 C68 44 64 34 70 24 Z" fill="$glow"/>')
skill("knife", "$rank4", '<path d="M30 102 L92 34 Q108 24 112 34 Q112 58 68 104 L50 108 Z" fill="$white"/><path d="M46 92 L60 106 L40 122 Q28 122 28 110 Z" fill="$chestnut"/>')
skill("pan", "$rank4", '<circle cx="62" cy="74" r="36" fill="$stone"/><circle cx="62" cy="74" r="26" fill="$stoneShade" stroke-width="3"/><path d="M88 48 L116 22" stroke-width="18"/><path d="M88 48 L116 22" stroke="$chestnutLight" stroke-width="8"/><path d="M46 76 Q44 60 60 62 Q74 54 80 70 Q82 88 62 88 Q48 90 46 76 Z" fill="$white" stroke-width="4"/><circle cx="63" cy="74" r="8" fill="$rank5" stroke-width="3"/>')
skill("herbs", "$sea", '<path d="M70 118 V50 M70 96 Q40 94 32 64 Q66 62 70 96 M70 84 Q100 82 108 50 Q74 50 70 84 M70 52 Q54 40 70 20 Q86 40 70 52 Z" fill="$leaf"/>')
skill("tea", "$rank4", '<path d="M30 58 H98 Q98 108 64 108 Q30 108 30 58 Z" fill="$white"/><path d="M98 66 Q118 66 114 82 Q110 94 94 92" fill="none"/><path d="M50 46 q-8 -10 0 -20 M66 46 q-8 -10 0 -20 M82 46 q-8 -10 0 -20" fill="none" stroke="$white" stroke-width="6"/>')
skill("clock", "$sea", '<circle cx="70" cy="74" r="42" fill="$white"/><path d="M70 48 V74 L88 84" fill="none" stroke-width="7"/><path d="M58 22 H82 M70 22 V32" fill="none" stroke-width="7"/>')
skill("smile", "$tomato", '<circle cx="70" cy="70" r="44" fill="$glow"/><path d="M50 80 Q70 104 90 80" fill="none" stroke-width="7"/><path d="M52 58 v6 M88 58 v6" stroke-width="10"/>')
skill("bell", "$tomato", '<path d="M70 24 C46 24 42 52 40 74 Q38 88 28 96 H112 Q102 88 100 74 C98 52 94 24 70 24 Z" fill="$rank5"/><circle cx="70" cy="108" r="9" fill="$rank5"/>')
skill("coins", "$sea", '<ellipse cx="58" cy="98" rx="32" ry="13" fill="$rank5"/><ellipse cx="58" cy="84" rx="32" ry="13" fill="$rank5"/><ellipse cx="58" cy="70" rx="32" ry="13" fill="$glow"/><circle cx="94" cy="46" r="20" fill="$glow"/>')
skill("tray", "$sea", '<path d="M34 84 Q34 42 70 42 Q106 42 106 84 Z" fill="$white"/><circle cx="70" cy="34" r="7" fill="$rank5"/><path d="M24 92 H116" fill="none" stroke-width="12"/><path d="M24 92 H116" fill="none" stroke="$rank1" stroke-width="4"/>')
skill("chilli", "$tomato", '<path d="M46 44 Q84 40 102 74 Q112 98 96 116 Q94 92 70 82 Q40 72 46 44 Z" fill="#d8402e"/><path d="M46 46 Q40 30 54 24" fill="none" stroke="$leafShade" stroke-width="9"/>')
skill("bowl", "$tomato", '<path d="M42 66 Q48 34 70 34 Q92 34 98 66 Z" fill="$white"/><path d="M28 68 H112 Q110 112 70 112 Q30 112 28 68 Z" fill="$leaf"/>')
skill("ledger", "$tomato", '<path d="M38 26 H96 V114 H38 Z" fill="$paper"/><path d="M50 48 H84 M50 64 H84 M50 80 H70" fill="none" stroke-width="6"/><path d="M102 60 L72 98 L68 110 L80 104 L110 66 Z" fill="$glow"/>')
skill("signpost", "$tomato", '<path d="M64 26 H76 V118 H64 Z" fill="$chestnut"/><path d="M34 38 H92 L106 50 L92 62 H34 Z" fill="$woodLight"/><path d="M106 70 H50 L36 82 L50 94 H106 Z" fill="$glow"/>')
skill("spoon", "$sea", '<path d="M66 66 L76 66 L80 118 H62 Z" fill="$white"/><ellipse cx="71" cy="46" rx="22" ry="26" fill="$white"/><path d="M60 44 Q62 34 70 32" fill="none" stroke-width="5"/>')
skill("feather", "$sea", '<path d="M36 112 Q44 40 108 26 Q108 84 54 94 Z" fill="$white"/><path d="M36 114 Q58 72 88 48" fill="none" stroke-width="5"/>')
skill("boat", "$sea", '<path d="M70 26 L102 74 H38 Z" fill="$glow"/><path d="M22 74 H118 L98 108 H42 Z" fill="$white"/><path d="M70 30 V74" fill="none" stroke-width="5"/>')
skill("ice", "$rank4", '<circle cx="70" cy="40" r="19" fill="$glowLight"/><circle cx="51" cy="58" r="19" fill="#d9f0fa"/><circle cx="89" cy="58" r="19" fill="$white"/><path d="M26 66 H114 Q112 98 76 100 V110 H92 V118 H48 V110 H64 V100 Q28 98 26 66 Z" fill="$sea"/><path d="M40 78 Q44 88 54 91" fill="none" stroke="$white"/>')
skill("crown", "$rank4", '<path d="M30 98 L24 48 L50 66 L70 32 L90 66 L116 48 L110 98 Z" fill="$rank5"/><path d="M32 110 H108" fill="none" stroke-width="9"/>')
skill("mask", "$rank4", '<path d="M94 52 Q92 24 112 16 Q122 34 106 56 Z" fill="$tomato"/><path d="M20 56 Q44 42 70 54 Q96 42 120 56 Q120 94 92 94 Q78 94 70 82 Q62 94 48 94 Q20 94 20 56 Z" fill="$glow"/><path d="M34 70 Q46 58 60 70 Q48 82 34 70 Z M80 70 Q94 58 106 70 Q92 82 80 70 Z" fill="$ink" stroke-width="3"/><path d="M24 82 L14 108 M116 82 L126 108" fill="none" stroke="$white"/>')

return made
