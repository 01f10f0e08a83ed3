-- Draws partners large, as their cards show them: from the front, standing, 720 by 1180 units, feet at 1070.
-- They are described in people.lua like everybody else; `eyes` and `pose` are only seen here.
-- A `mood` replaces the one of the pose.
local brush = dofile(content .. "/art/parts/brush.lua")
local head = loadfile(content .. "/art/parts/portrait_head.lua")(brush)
local things, poses = loadfile(content .. "/art/parts/portrait_poses.lua")(brush)
local ink, mix, colour, dark, pale = brush.ink, brush.mix, brush.colour, brush.dark, brush.pale
local fill, line, solid, band, circle = brush.fill, brush.line, brush.solid, brush.band, brush.circle
local portrait = {}

-- The body --------------------------------------------------------------------------------------------------------

local trunk = "M304 434 C268 438 244 456 242 496 C250 576 272 636 264 700 L458 700 C450 636 472 576 480 496 C478 456 454 438 418 434 Q361 468 304 434 Z"
local cuts = {
  dress = { skirt = "M280 646 C256 747 210 836 184 910 Q216 951 248 926 Q276 967 310 940 Q336 978 361 948 Q386 978 412 940 Q446 967 474 926 Q506 951 538 910 C512 836 466 747 442 646 Z", folds = "M300 719 Q278 828 252 918 M334 733 Q322 828 312 932 M388 733 Q400 828 410 932 M422 719 Q444 828 470 918" },
  shirt = {},
  coat = { skirt = "M278 646 C262 740 226 816 214 892 Q361 930 508 892 C496 816 460 740 444 646 Z", folds = "M361 640 V916 M290 740 Q274 830 264 896 M432 740 Q448 830 458 896" },
}
cuts.robe, cuts.tutu = cuts.coat, cuts.dress

local function legs(who, pose)
  local cloth, shoe, skirt = colour(who.legs or "#fbeedd"), colour(who.shoes or "brickShade"), cuts[who.wear[1]] == cuts.dress
  local wide, out = skirt and 24 or 36, {}
  local feet = pose.close and { 330, 392 } or pose.step and { 300, 438 } or { 306, 416 }
  if pose.step then -- one foot is off the ground
    out[1] = solid(band({ { 404, 720 }, { 442, 880 }, { 448, 990 } }, { wide + 10, wide + 2, wide - 4 }), cloth)
    out[2] = brush.at(452, 1000, solid("M-38 -16 Q0 -44 38 -16 L44 14 Q66 24 62 46 Q40 58 -30 48 Q-48 40 -44 10 Z", shoe, fill("M-60 32 H80 V70 H-60 Z", dark(shoe, 0.6), 0.6)), 0.88, 14)
  end
  for i = 1, pose.step and 1 or 2 do
    local x, side = feet[i], i == 1 and -1 or 1
    out[#out + 1] = solid(band({ { 361 + side * 48, 720 }, { x, 880 }, { x, 1010 } }, { wide + 10, wide + 2, wide - 2 }), cloth, line(("M%g 980 q%g 8 %g 0"):format(x - wide, wide, 2 * wide), dark(cloth, 0.4), 5))
    out[#out + 1] = brush.at(x, 1022, ('<g transform="translate(0 46) scale(%g 0.9) translate(0 -46)">%s</g>'):format(side * 0.86, solid("M-40 -16 Q0 -44 40 -16 L44 10 Q70 20 66 42 Q64 48 50 48 H-34 Q-48 46 -46 30 Z", shoe, fill("M-60 32 H80 V60 H-60 Z", dark(shoe, 0.6), 0.6) .. line("M-26 -8 Q0 -24 26 -8", pale(shoe, 0.5), 6, 0.8))))
  end
  return table.concat(out)
end

-- What lies on the clothes.
local worn = {}
function worn.collar(c) return solid({ "M302 432 Q278 470 316 506 L361 468 Z", "M420 432 L361 468 L406 506 Q444 470 420 432 Z" }, c) end
function worn.buttons(c) return ('<g fill="%s" stroke="%s" stroke-width="5"><circle cx="361" cy="534" r="10"/><circle cx="361" cy="588" r="10"/><circle cx="361" cy="642" r="10"/></g>'):format(colour(c), ink) end
function worn.tie(c) return solid("M346 464 H376 L370 490 L386 612 L361 640 L336 612 L352 490 Z", c, line("M344 540 L380 566 M340 590 L380 618", pale(c, 0.6), 7)) end
function worn.bowtie(c) return solid({ "M361 476 L306 446 Q298 476 308 506 Z", "M361 476 L414 506 Q424 476 416 446 Z", circle(361, 476, 14) }, c) end
function worn.waistcoat(c) return solid("M262 450 L302 438 L361 570 L420 438 L460 450 C472 560 452 640 466 716 L361 742 L256 716 C270 640 250 560 262 450 Z", c, line("M361 570 V740 M282 660 h40 M400 660 h40", dark(c, 0.6), 6)) .. '<g fill="#ffd778"><circle cx="376" cy="606" r="7"/><circle cx="376" cy="648" r="7"/><circle cx="376" cy="690" r="7"/></g>' end
function worn.lapels(c, who)
  local cloth = dark(who.wear[2], 0.1)
  return solid("M322 446 L361 560 L400 446 Q361 470 322 446 Z", c) .. solid({ "M302 436 L322 446 L361 640 L300 548 L314 528 L276 520 Z", "M420 436 L446 520 L408 528 L422 548 L361 640 L400 446 Z" }, cloth)
end
function worn.apron(c, who)
  local long = who.wear[1] == "dress" and 868 or 812
  return line("M306 520 Q296 470 312 440 M416 520 Q426 470 410 440", ink, 24) .. line("M306 520 Q296 470 312 440 M416 520 Q426 470 410 440", colour(c), 13)
    .. solid(("M300 512 Q361 526 422 512 L430 640 C470 700 484 780 490 %g Q361 %g 232 %g C238 780 252 700 292 640 Z"):format(long, long + 44, long), c,
      line("M292 642 Q361 668 430 642", dark(c, 0.6), 6) .. line("M306 706 H416 V762 Q361 786 306 762 Z", dark(c, 0.6), 6) .. line(("M244 %g Q361 %g 478 %g"):format(long - 20, long + 20, long - 20), pale(c, 0.7), 5, 0.8))
end
function worn.sash(c) return solid({ "M330 700 L300 846 L342 838 L360 706 Z", "M362 706 L384 842 L424 826 L394 700 Z" }, c) .. solid("M260 640 Q361 676 462 640 L466 700 Q361 736 256 700 Z", c, line("M270 668 Q361 700 452 668", dark(c, 0.5), 5)) .. solid(circle(361, 700, 26, 20), c) end
function worn.scarf(c)
  return solid("M304 486 L290 620 L340 630 L354 500 Z", c, line("M286 588 L346 600", pale(c, 0.7), 8) .. line("M300 610 v30 M316 612 v30 M330 614 v30", dark(c, 0.5), 5)) .. solid("M280 424 Q361 470 442 424 Q462 452 450 484 Q361 536 272 484 Q260 452 280 424 Z", c, line("M284 462 Q361 506 438 462", dark(c, 0.5), 5))
end
function worn.stripes(c) return line("M230 530 Q361 560 492 530 M234 584 Q361 614 488 584 M240 638 Q361 668 482 638 M240 690 Q361 716 482 690", c, 18) end
function worn.hem(c) return fill("M150 868 Q361 944 570 868 V1010 H150 Z", c) end
local within = { stripes = true, hem = true }

-- Hands, pointing up from the wrist, the thumb to the right.
local function hand(kind, skin)
  local function finger(x, y, tx, ty) return band({ { x, y }, { tx, ty } }, { 9.5, 8.5 }) end
  local crease = mix(ink, skin, 0.35)
  if kind == "open" then return solid({ circle(0, -22, 25), finger(-15, -34, -26, -66), finger(-5, -38, -9, -76), finger(6, -38, 9, -75), finger(16, -34, 26, -64), finger(18, -16, 40, -36) }, skin) end
  if kind == "wrap" then return solid({ finger(-18, 4, -17, -20), finger(-6, 6, -6, -25), finger(6, 6, 6, -25), finger(18, 4, 17, -20) }, skin, line("M-12 6 V-16 M0 8 V-20 M12 6 V-16", crease, 4)) end -- the rest is behind what it holds
  if kind == "flat" then return solid({ circle(0, -10, 36, 15), finger(24, -14, 46, -22) }, skin, line("M-20 -2 Q0 6 18 -2", crease, 4)) end
  if kind == "point" then return solid({ circle(0, -20, 26), finger(-8, -34, -10, -84), finger(14, -16, 2, -34) }, skin, line("M4 -38 q14 -2 18 8 M6 -22 q12 -2 16 6", crease, 4.5)) end
  if kind == "pinch" then return solid({ circle(0, -20, 24), finger(-10, -34, -6, -60), finger(12, -26, 2, -58), finger(14, -30, 30, -58), finger(18, -22, 42, -44) }, skin) end
  return solid({ circle(0, -18, 28), finger(-16, -22, 6, -30) }, skin, line("M-4 -40 q6 8 0 14 M10 -40 q6 8 0 14 M20 -30 q4 6 0 12", crease, 4.5))
end

local arms = 0
-- An arm in three layers: the sleeves, which lie under what is worn over the shoulders; the forearms, before it; the hands.
local function arm(who, side, a)
  local sleeve, skin = colour(who.sleeve ~= "none" and who.sleeve or who.wear[2]), who.skin or "#ffe0c0"
  local middle = 361 + side * (who.build == "stout" and 14 or 0)
  local shoulder, elbow, wrist = { middle + side * 92, 484 }, a.elbow, a.wrist
  local ex, ey, x, y = elbow[1], elbow[2], wrist[1], wrist[2]
  local long = math.max(1, math.sqrt((x - ex) ^ 2 + (y - ey) ^ 2))
  local ux, uy = (x - ex) / long, (y - ey) / long
  local ax, ay = ex - shoulder[1], ey - shoulder[2]
  local function between(one, other, part) return { one[1] + (other[1] - one[1]) * part, one[2] + (other[2] - one[2]) * part } end
  local cuff = solid(band({ { x - ux * 12, y - uy * 12 }, { x + ux * 2, y + uy * 2 } }, { 29, 29 }), pale(sleeve, 0.35))
  local drawn
  if ux * ax + uy * ay < -0.84 * math.sqrt(ax * ax + ay * ay) then -- folded: the forearm lies on the upper arm
    drawn = solid(band({ shoulder, elbow }, { 34, 33 }), sleeve) .. solid(band({ elbow, wrist }, { 33, 28 }), sleeve) .. cuff
  else
    drawn = solid(band({ shoulder, between(shoulder, elbow, 0.74), between(elbow, wrist, 0.24), wrist }, { 34, 34, 32, 28 }), sleeve, line(("M%g %g q%g 10 %g 26 M%g %g q%g 4 %g 18"):format(ex - side * 20, ey - 16, side * 18, side * 14, ex - side * 4, ey - 28, side * 14, side * 16), dark(sleeve, 0.5), 5, 0.7)) .. cuff
  end
  -- It is sewn on: no line goes round the shoulder.
  local seam = line(("M%g 452 A33 33 0 0 %d %g 486"):format(middle + side * 87, side == 1 and 0 or 1, middle + side * 59), pale(sleeve, 0.12), 15)
  arms = arms + 1
  return drawn .. seam, ('<clipPath id="a%d"><path d="%s"/></clipPath><g clip-path="url(#a%d)">%s</g>'):format(arms, band({ elbow, wrist }, { 52, 52 }), arms, drawn),
    brush.at(x + ux * 6, y + uy * 6, ('<g transform="scale(%d 1)">%s</g>'):format(side == 1 and -1 or 1, hand(a.hand, skin)), 1, a.turn)
end

-- `empty`: with nothing in hand, as for small pictures of the face.
function portrait.draw(who, empty)
  local pose = poses[who.pose or "stands"]
  local mood = who.mood ~= "firm" and who.mood or pose.mood -- everybody is firm in his own way
  if pose[mood] then pose = setmetatable(pose[mood], { __index = pose }) mood = pose.mood end
  if empty then pose = { left = poses.stands.left, right = poses.stands.right, tilt = pose.tilt, glasses = pose.glasses } end
  local c, base = who.wear, colour(who.wear[2])
  local shape = cuts[c[1]] or cuts.shirt
  local inside, over = {}, {}
  for i = 3, #c do
    local drawn = worn[c[i][1]]
    if drawn then
      local list = within[c[i][1]] and inside or over
      list[#list + 1] = drawn(c[i][2] or "white", who)
    end
  end
  local shade = fill("M436 430 H560 V1000 H452 Q484 620 436 430 Z", dark(base, 0.5), 0.22) .. fill("M270 424 Q361 520 452 424 V460 Q361 540 270 460 Z", dark(base, 0.5), 0.3)
  local left, left_fore, left_hand = arm(who, -1, pose.left)
  local right, right_fore, right_hand = arm(who, 1, pose.right)
  local skin = who.skin or "#ffe0c0"
  local behind, face, before = head.draw(who, mood, pose.glasses)
  local function placed(drawn) return ('<g transform="translate(361 276) rotate(%g 0 %g) scale(0.94)">%s</g>'):format(pose.tilt or 0, empty and 10 or 130, drawn) end -- a face alone stays in the middle
  local function carried(list)
    local out = {}
    for i, thing in ipairs(list or {}) do out[i] = brush.at(thing[2], thing[3], things[thing[1]](), 1, thing[4]) end
    return table.concat(out)
  end
  local lower = legs(who, pose) .. (shape.skirt and solid(shape.skirt, base, table.concat(inside) .. line(shape.folds, dark(base, 0.5), 5, 0.7)) or "")
  local upper = solid("M322 370 H400 V452 Q361 480 322 452 Z", mix(skin, "#e8785a", 0.3)) .. solid(trunk, base, table.concat(inside) .. shade)
  local stout = who.build == "stout" and 1.16 or 1
  local function broad(drawn) return ('<g transform="translate(361 0) scale(%g 1) translate(-361 0)">%s</g>'):format(stout, drawn) end
  local function leaning(drawn, part) return ('<g transform="rotate(%g 361 760)">%s</g>'):format((pose.lean or 0) * (part or 1), drawn) end
  return leaning(carried(pose.behind) .. placed(behind)) .. broad(lower) .. leaning(broad(upper) .. left .. right .. broad(table.concat(over)) .. left_fore .. right_fore .. placed(face .. before) .. carried(pose.things) .. left_hand .. right_hand) .. carried(pose.before)
end

return portrait
