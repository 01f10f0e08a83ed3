-- A small restaurant: the rows that the server's rules read, as the game's own tables have them.

misc_confname_length = {value = {12}}
misc_conflike_add = {value = {1}}
misc_confcomfort_buff = {value = {5}}
misc_confcomfort_debuff = {value = {10}}
misc_confevent_refresh = {value = {600}}
misc_confvim_recover = {value = {300}}

attributionIds = {"attribution1", "attribution2", "attribution5"}
attribution1 = {id = 1, score = 10}
attribution2 = {id = 2, score = 10}
attribution5 = {id = 5, score = 10}

role_growIds = {"role_grow1", "role_grow2"}
role_grow1 = {
  level = 1, map_id = 1, furniture = {2, 1, 0, 1, 0, 1, 1, 1, 1, 1, 1}, furn_pos = {"0101", "0105", "0505", "0909"},
  furn_id = {"1", "2", "3", "4"}, single_table = {101, 102}, double_table = {201}, triable_table = {301},
  descri = {401}, sale_table = {501}, cook_table = {601}, cashier = {701}, wall = {801}, floor = {901},
  fence = {1001}, door = {1101}, person = {1, 0, 1, 1, 1}, vim = 5, energy = 4, adopt_num = 2, exp_drop = 2,
}
role_grow2 = {
  level = 2, map_id = 2, furniture = {3, 1, 0, 1, 0, 1, 1, 1, 1, 1, 1}, furn_pos = {"0101", "0105", "0109", "0505", "0909"},
  furn_id = {"1", "2", "5", "3", "4"}, single_table = {101, 102}, double_table = {201}, triable_table = {301},
  descri = {401}, sale_table = {501}, cook_table = {601}, cashier = {701}, wall = {801}, floor = {901},
  fence = {1001}, door = {1101}, person = {1, 0, 2, 2, 1}, vim = 6, energy = 4, adopt_num = 3, exp_drop = 3,
  cost = {{900001, 1000}, {900003, 500}},
}

itemIds = {
  "item101", "item102", "item201", "item301", "item401", "item501", "item601", "item701", "item801", "item901",
  "item1001", "item1101", "item2001", "item2002", "item2003", "item2004", "item3001", "item900001",
}
item101 = {id = 101, sub_type = 1, beauty = 10}
item102 = {id = 102, sub_type = 1, beauty = 20}
item201 = {id = 201, sub_type = 2, beauty = 15}
item301 = {id = 301, sub_type = 3, beauty = 15}
item401 = {id = 401, sub_type = 4, beauty = 15, use = {250}}
item501 = {id = 501, sub_type = 5, beauty = 5}
item601 = {id = 601, sub_type = 6}
item701 = {id = 701, sub_type = 7}
item801 = {id = 801, sub_type = 8}
item901 = {id = 901, sub_type = 9}
item1001 = {id = 1001, sub_type = 10}
item1101 = {id = 1101, sub_type = 11}
item2001 = {id = 2001}
item2002 = {id = 2002}
item2003 = {id = 2003}
item2004 = {id = 2004}
item3001 = {id = 3001, name = "flour", replace = {{900002, 2}}}
item900001 = {id = 900001, const_id = "gold"}

foodIds = {"food2001", "food2002", "food2003", "food2004"}
food2001 = {id = 2001, lvl_limit = 1, price = {{900001, 20}}, cost = {{}, {{3001, 2}, {900001, 50}}, {}}}
food2002 = {id = 2002, lvl_limit = 1, price = {{900001, 30}}, cost = {{}, {{3001, 3}}, {}}}
food2003 = {id = 2003, lvl_limit = 1, senior = 1, price = {{900001, 90}}, cost = {{{3001, 1}}, {}}}
food2004 = {id = 2004, lvl_limit = 2, price = {{900001, 40}}, cost = {{}, {}}}

cardIds = {"card11", "card12", "card13", "card14", "card15", "card16"}
card11 = {id = 11, color = 5, card_type = 2, skill = 71, attribution = {{2, 90}, {5, 900}}}
card12 = {id = 12, color = 3, card_type = 1, skill = 72, attribution = {{1, 40}, {5, 100}}}
card13 = {id = 13, color = 3, card_type = 2, skill = 73, attribution = {{2, 30}, {5, 100}}}
card14 = {id = 14, color = 3, card_type = 3, skill = 74, attribution = {{5, 100}}}
card15 = {id = 15, color = 3, card_type = 4, skill = 75, attribution = {{5, 100}}}
card16 = {id = 16, color = 4, card_type = 2, skill = 76, attribution = {{2, 60}, {5, 400}}}
card_growthIds = {"card_growth13"}
card_growth13 = {id = 13, attribution = {{2, 15000}, {5, 10000}}}
card_growIds = {"card_grow1", "card_grow2"}
card_grow1 = {level = 1, attribution = {{2, 3}, {5, 20}}}
card_grow2 = {level = 2, attribution = {{2, 6}, {5, 40}}}
card_advancedIds = {"card_advanced0", "card_advanced1"}
card_advanced0 = {level = 0}
card_advanced1 = {level = 1, attribution = {{5, 200}}}

customerIds = {"customer21", "customer22"}
customer21 = {id = 21}
customer22 = {id = 22}
customer_friendshipIds = {"customer_friendship0"}
customer_friendship0 = {friendship_lvl = 0}
customer_trammelsIds = {"customer_trammels0"}
customer_trammels0 = {trammels_lvl = 0}

comfort_levelIds = {"comfort_level1", "comfort_level2"}
comfort_level1 = {id = 1, level = 1, time = 0, comfort = 50}
comfort_level2 = {id = 2, level = 1, time = 120, comfort = 60}

headIds = {"head1", "head2", "head3"}
head1 = {id = 1, icon = "head_locked", unlock = {1, 10}}
head2 = {id = 2, icon = "head_free", unlock = {0, 0}}
head3 = {id = 3, icon = "head_cook", unlock = {2, 13}}

business_eventIds = {"business_event31", "business_event32"}
business_event31 = {
  id = 31, choice_result = {1, 3}, event_cost = {7}, failed_bonus = {3001, 2},
}
business_event32 = {id = 32, choice_result = {4, 3}, buff_bonus = {8, 0}}
take_outIds = {"take_out7"}
take_out7 = {takeout_id = 7, takeout_request = {2001, 2}}
business_buffIds = {"business_buff8"}
business_buff8 = {id = 8, effect = 30, time = 60}

random_shopIds = {"random_shop61"}
random_shop61 = {id = 61, rate = 10}

storyIds = {"story41"}
story41 = {id = 41}

redeem_codeIds = {"redeem_code1"}
redeem_code1 = {id = 1, code = "WELCOME", mail_id = "1"}
mailIds = {"mail1"}
mail1 = {id = 1, items = {{900001, 300}, {3001, 4}}}

equipIds = {"equip51"}
equip51 = {id = 51, attribution = {2, 5}}
equip_enhanceIds = {"equip_enhance1"}
equip_enhance1 = {id = 1, attribution = {2, 10}}
equip_starIds = {"equip_star511", "equip_star512"}
equip_star511 = {id = 511, equip = 51, star = 1, attribution = {2, 100}}
equip_star512 = {id = 512, equip = 51, star = 2, attribution = {2, 9000}}
equip_refiningIds = {"equip_refining1", "equip_refining2"}
equip_refining1 = {id = 1, attri_rate = {{2, 1000}, {2, 9000}}}
equip_refining2 = {id = 2, attri_rate = {{1, 9000}, {1, 7}}}
