-- Where the game fetches its files.

Anyone("C2S_GetPackUrl", function(message)
  local address = host.DownloadAddress(message.ObjName)
  return address and {Result = 1, SignedURL = address} or Refuse()
end)
