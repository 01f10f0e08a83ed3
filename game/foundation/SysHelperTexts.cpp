/*
 * Supplies texts and the small rules built on them: language and config rows, quality names,
 * palette colours, toast messages and checks on names and likes. GetLanguage keeps the loaded text
 * record for later calls, and Tips likewise keeps one toast. The checks look up their refusal text
 * in that record and show it through Tips before they return false.
 */
#include <array>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/ReplaceDirtyWords.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/ui/TipsUIForm.hpp"
#include "game/ui/UI_Define.hpp"

namespace Global {

// Loads the text record at the first call and shares it afterwards. If loading fails, the caller
// gets an empty record that is not kept, so the result can be used without a null check and the
// next call tries again.
std::shared_ptr<Model::ILanguage> SysHelper::GetLanguage() {
  HOTFIX_RETURN(std::shared_ptr<Model::ILanguage>);
  auto& texts = UIFW::UI_Define::sys_language;
  if (!texts) texts = Model::Row<Model::ILanguage>("tab_language");
  return texts ? texts : std::make_shared<Model::ILanguage>();
}

Engine::RecordText SysHelper::GetLanguage(int id) {
  HOTFIX_RETURN(Engine::RecordText, id);
  // Ids start at 1; lower ones give a null text without touching the script tables.
  if (id < 1) return nullptr;
  return Model::Config()
      .Globals()
      .Get<Engine::LuaTable>(SysDefine::TAB_LANGUAGE + std::to_string(id))
      .Get<std::string>("value");
}

std::shared_ptr<Model::IMisc_conf> SysHelper::Get_Misc_conf_Data(const std::string& key) {
  HOTFIX_RETURN(std::shared_ptr<Model::IMisc_conf>, key);
  // Callers may pass the bare key or the full table name; the prefix is added just when the key
  // does not contain it yet.
  const bool whole = key.find(SysDefine::TAB_MISC_CONF) != key.npos;
  return Model::Row<Model::IMisc_conf>(whole ? key : SysDefine::TAB_MISC_CONF + key);
}

void SysHelper::Tips(const std::string& text) {
  HOTFIX(text);
  Debugger::Log("tip:" + text);
  // An empty text still reaches the log, but shows no toast.
  if (text.empty()) return;
  auto& toast = SysDefine::tipsUIForm;
  if (!toast) toast = AddTip<View::TipsUIForm>("TipsUIForm.prefab");
  if (toast) toast->Show(text);
}

Engine::Ref<Engine::Node> SysHelper::MakeTip(const std::string& assetName) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, assetName);
  using namespace AssetBundleFW;
  // The new node goes under the one tagged TAG_TIPS_POP. The result can be null, so callers must
  // test it.
  const auto tip = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      AB_Define::AB_PREFABS_COMMON, assetName, false, &SysHelper::LoadAssetReportErrors);
  if (tip) tip->SetParent(Engine::Scene::Current().FindTag(SysDefine::TAG_TIPS_POP).Get());
  return tip;
}

void SysHelper::TipsItemLack(int itemId) {
  HOTFIX(itemId);
  const auto item = Model::Row<Model::IItem>(itemId);
  // Without an item row the message still appears, just without a name.
  Tips((item ? item->name : "") + GetLanguage()->language141);
}

std::string SysHelper::GetQualityStrInfo(int quality) {
  HOTFIX_RETURN(std::string, quality);
  const auto texts = GetLanguage();
  // Pointers spare copying ten strings; texts keeps the record they point into alive. Quality 1
  // takes the first entry, language147, and 10 the last, language156.
  const std::array names{&texts->language147, &texts->language148, &texts->language149, &texts->language150,
                         &texts->language151, &texts->language152, &texts->language153, &texts->language154,
                         &texts->language155, &texts->language156};
  if (quality >= 1 && quality <= 10) return *names[static_cast<std::size_t>(quality - 1)];
  Debugger::LogError("未设置当前品质：" + std::to_string(quality));
  return "";
}

Engine::Color SysHelper::GetAppointColor(int index) {
  HOTFIX_RETURN(Engine::Color, index);
  static constexpr std::array<Engine::Color, 9> palette{{{1, 1, 1},
                                                         {0.1f, 0.5f, 0.2f},
                                                         {0.8f, 0.32f, 0.24f},
                                                         {0.4f, 0.15f, 0.68f},
                                                         {0.1f, 0.5f, 1},
                                                         {0.78f, 0.1f, 0.01f},
                                                         {0.4f, 0.4f, 0.4f},
                                                         {1, 1, 0},
                                                         {0.5f, 0.5f, 0}}};
  if (index >= 0 && index < static_cast<int>(palette.size())) return palette[static_cast<std::size_t>(index)];
  Debugger::LogError("该颜色类型未定义：" + std::to_string(index));
  // An unknown index gives zero in every channel, not a colour of the palette.
  return {0, 0, 0, 0};
}

std::string SysHelper::GetAppointTable(const Model::PlayerKernalData& player, bool nextLevel,
                                       bool previousLevel) {
  HOTFIX_RETURN(std::string, player, nextLevel, previousLevel);
  if (nextLevel && previousLevel) Debugger::LogError("严重错误：无法同时返回上个等级和下个等级！！！");
  // At level 12 this gives 13 for the next level and 11 for the previous one. If both flags are
  // set, the error is logged and the next level wins.
  const int level = player.Level + (nextLevel ? 1 : previousLevel ? -1 : 0);
  return SysDefine::TAB_ROLE_GROW + std::to_string(level);
}

// Decides whether a like may be given, but does not record it. A target already liked is refused
// without a message; after that come the player's own limit and the target's limit, each with its
// tip. Reaching a limit is enough: with a limit of 5, five liked players block a sixth.
bool SysHelper::CheckLikeTarget(int targetPid, int likes) {
  HOTFIX_RETURN(bool, targetPid, likes);
  const auto& liked = Model::PlayerKernalData::GetInstance().LikePidMap;
  if (liked.contains(targetPid)) return false;
  if (static_cast<int>(liked.size()) >= Model::ValueOf(SysDefine::likeNumMisc)) {
    Tips(GetLanguage()->language4017);
    return false;
  }
  if (likes >= Model::ValueOf(SysDefine::belikeNumMisc)) {
    Tips(GetLanguage()->language4018);
    return false;
  }
  return true;
}

// Handed to the asset loader by MakeTip as its error callback.
void SysHelper::LoadAssetReportErrors() {
  HOTFIX();
  Debugger::LogError("严重错误：指定 AB 包尚未加载！");
}

bool SysHelper::CheckNameStr(const std::string& name, int limit) {
  HOTFIX_RETURN(bool, name, limit);
  const auto texts = GetLanguage();
  // The first fault found decides the tip, so the order matters: empty, too long, special symbols,
  // blocked words. A size equal to the limit still passes.
  const std::string* fault = name.empty()                                   ? &texts->language109
                             : static_cast<int>(name.size()) > limit        ? &texts->language110
                             : ReplaceDirtyWords::CheckSpecialSymbols(name) ? &texts->language111
                             : ReplaceDirtyWords::HasBlockWords(name)       ? &texts->language112
                                                                            : nullptr;
  if (fault) Tips(*fault);
  return !fault;
}

}  // namespace Global
