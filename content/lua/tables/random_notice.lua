-- Notices that come up by themselves, for players who have been playing for less than `time` seconds in all.
return {
  { id = 1, time = 7200, notices = { 3, 4, 5 } },
  { id = 2, time = 2000000000, notices = { 3, 4, 5, 6, 7, 8, 10 } },
}
