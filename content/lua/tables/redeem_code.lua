-- Codes that players can type in the settings, and the letter whose gifts they bring.
return {
  { id = 1, code = "KAIYE", name = "开业贺礼", mail_id = "102" },
}
