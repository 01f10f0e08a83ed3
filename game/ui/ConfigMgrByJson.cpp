/*
 * Loads the form table on construction and files each path under its form's name. A missing file,
 * unreadable JSON or a repeated name ends in a JsonAnalysisException, so a finished object holds
 * the complete table.
 */
#include "game/ui/ConfigMgrByJson.hpp"

#include "engine/core/Asset.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/ui/KeyValuesInfo.hpp"

namespace UIFW {
namespace {

[[noreturn]] void Fail(const std::string& why) {
  throw JsonAnalysisException("UIFW.ConfigMgrByJsonJson 解析错误！" + why);
}

KeyValuesInfo Read() {
  using namespace AssetBundleFW;
  const auto file = AssetBundleMgr::GetInstance().LoadAssetTextAsset(AB_Define::AB_CONFIG_JSON,
                                                                     "UIFormsConfigInfo", false, nullptr);
  if (!file) Fail("");
  try {
    return Engine::FromJson<KeyValuesInfo>(file->text);
  } catch (const std::exception& e) {
    // Gives parser errors the same exception type as the other failures.
    Fail(e.what());
  }
}

}  // namespace

ConfigMgrByJson::ConfigMgrByJson() {
  HOTFIX(this);
  for (const auto& [name, path] : Read().ConfigInfo) {
    // Checked before the assignment, which would silently replace the earlier path.
    if (AppSetting.contains(name)) Fail(name);
    AppSetting[name] = path;
  }
}

}  // namespace UIFW
