-- What the player sees while the game starts. The steps show and hide its parts by name.

-- Asks or tells something; the scene behind it can't be touched meanwhile.
local function Question(given)
  local buttons = {}
  for i, button in ipairs(given.buttons) do buttons[i] = button end
  return Image(Soft { given.name, colour = { "shadow", 0.55 }, fill = true, active = false,
    Paper { "Paper", width = 900, height = 700, y = -40,
      Image { "Sign", picture = "builtin/" .. given.sign, top = -84 },
      Text { "Heading", text = given.heading, style = "title", left = 80, right = 80, top = 136, height = 76 },
      Text { given.text, left = 90, right = 90, top = 226, bottom = 206 },
      Columns { "Buttons", left = 60, right = 60, bottom = 62, height = 124, spacing = 40, align = { "center", "middle" },
        table.unpack(buttons),
      },
    },
  })
end

local function Notice()
  return Image { "ReportRoot", colour = "paper", fill = true,
    Node { "Middle", height = 1920,
      Image { "Lantern", picture = "builtin/notice", top = 460 },
      Text { "Heading", text = "健康游戏忠告", style = "title", left = 60, right = 60, top = 960, height = 80 },
      Text { "Advice", left = 60, right = 60, top = 1070, height = 360, spacing = 1.5,
        text = "抵制不良游戏，拒绝盗版游戏。\n注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。",
      },
    },
  }
end

return Place { "LoadingScene",
  -- Stays when the scene goes. Its sources: music, effects, ambient sounds.
  Place { "AudioManager",
    components = {
      Component "Engine.AudioSource" {}, Component "Engine.AudioSource" {}, Component "Engine.AudioSource" {},
      Component "Global.AudioManager" {},
    },
  },
  Place { "UICamera", components = { Component "Engine.Camera" {} } },
  Node { "Loading", width = 1080, height = 1920,
    components = { Component "Engine.Canvas" { camera = Ref "UICamera" }, Component "Control.GameLoading" {} },

    -- As the login form shows them next.
    Image { "Sky", colour = "#33506b", fill = true },
    Image { "Street", picture = "builtin/loading_background", bottom = 0 },
    Image(BelowNotch { "Name", picture = "builtin/title", top = 30, scale = 0.9 }),

    Node { "TitleRoot", left = 60, right = 60, bottom = 250, height = 64,
      Text { "Title", style = "on_picture" },
    },
    Slider { "SliderRoot", left = 130, right = 130, bottom = 192, height = 44, active = false,
      interactable = false, bar = "Bar", handle = "Chestnut",
      Image { "Trough", picture = "builtin/trough", fill = true },
      Node { "Track", fill = 6,
        Image { "Bar", picture = "builtin/bar", fill = true },
        Image { "Chestnut", picture = "builtin/chestnut" },
      },
      Text { "SliderText", style = "on_picture", left = 0, right = 0, top = 58, height = 50 },
    },

    Question { name = "ConnectFailPanel", sign = "sign_link", heading = "连不上小馆", text = "Description",
      buttons = { MainButton { "RetryBtn", text = "再试一次" } },
    },
    Question { name = "HotfixConfirmPanel", sign = "sign_update", heading = "新内容上桌啦",
      text = "HotfixConfirmDescription",
      buttons = { PlainButton { "HotfixCancelBtn", text = "退出" }, MainButton { "HotfixConfirmBtn", text = "下载" } },
    },
    Question { name = "HotfixCheckFailPanel", sign = "sign_trouble", heading = "没能检查更新",
      text = "HotfixCheckFailDescription",
      buttons = {
        PlainButton { "HotfixCheckFailCancelBtn", text = "退出" },
        MainButton { "HotfixCheckFailRetryBtn", text = "再试一次" },
      },
    },
    Question { name = "HotfixFailPanel", sign = "sign_trouble", heading = "下载中断了", text = "HotfixFailDescription",
      buttons = {
        PlainButton { "HotfixFailCancelBtn", text = "退出" },
        MainButton { "HotfixFailRetryBtn", text = "再试一次" },
      },
    },
    Question { name = "ForceUpdatePanel", sign = "sign_update", heading = "小馆换新装了", text = "ForceUpdateDescription",
      buttons = { PlainButton { "ForceUpdateCancel", text = "退出" }, MainButton { "GotoChannelBtn", text = "去商店" } },
    },
    Question { name = "LoadFailPanel", sign = "sign_trouble", heading = "小馆没能开门", text = "LoadFailDescription",
      buttons = {
        PlainButton { "LoadFailCancelBtn", text = "退出" },
        MainButton { "LoadFailRetryBtn", text = "再试一次" },
      },
    },
    Notice(),
  },
}
