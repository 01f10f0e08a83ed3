#include "game/adventure/explore/PopEnterExploreUIForm.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/explore/RoleExploreControl.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IExplore.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Player.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using Global::SysDefine;
using Global::SysHelper;
using UIFW::UIHelps;

void PopEnterExploreUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate, Mode::ReverseChange);
  img_GetProp->GetNode().SetActive(false);
}

void PopEnterExploreUIForm::Opened() {
  HOTFIX(this);
  if (!SysDefine::explore) return CloseUIForm();
  whileShown.Hear(SysDefine::actNormalHandle, {this, &PopEnterExploreUIForm::UpdateProps});
  // What was found is the player's already: the server's list of all items has it.
  isCounted = false;
  whileShown.Hear<Network::S2C_Backpack>({this, &PopEnterExploreUIForm::OnMsgBackpack});
  StartRoutine(IniExplorePanel(), "walk");
}

void PopEnterExploreUIForm::Hidden() {
  HOTFIX(this);
  world.Close();
  if (!explore_end_bg) return;  // the form itself ends
  tex_CardName->text = tex_CardGetPropInfo->text = tex_goldNum->text = "";
  _lisShowProps.Clear();
  btn_Jump->GetNode().SetActive(true);
  for (const auto& node : {&btn_Confirm->GetNode(), explore_end_bg.Get(), &img_GetProp->GetNode()})
    node->SetActive(false);
  _isOverExplore = false;
  music.End();
}

// The walk.

Engine::Routine PopEnterExploreUIForm::IniExplorePanel() {
  HOTFIX_TASK(this);
  music.Play(SysDefine::MUSIC_BG_EXPLORE);
  _isGenera = true;
  _generaOrder = 0;
  tex_PlaceName->text = SysDefine::explore->map_name;
  const auto& sure = SysDefine::explore->drop2;
  if (const auto item = Model::Row<Model::IItem>(sure[0])) {
    UIHelps::SetIcon(*img_goldIcon, item->icon);
    tex_goldTitle->text = item->name;
  }
  tex_goldNum->text = std::to_string(sure[1]);
  BuildMap();

  const auto cards = Model::Player().OwnedCards();
  for (const auto& walker : cards) {
    while (!_isGenera) co_await Engine::NextFrame();
    _isGenera = false;
    SendCard(walker.cardId);
  }
}

void PopEnterExploreUIForm::BuildMap() {
  HOTFIX(this);
  constexpr Engine::Vec2 holeSize{400, 390}, holeMiddle{218, 228}, _exploreMapPos{2.1f, 2.17f};
  world.Open(holeSize, holeMiddle);
  const auto scene = world.Add(AB_Define::AB_PRE_EXPLORE, "ExploreScenes", _exploreMapPos);
  if (!scene) return;
  scene->Get<Engine::SpriteRenderer>()->picture =
      AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
          AB_Define::AB_TEXTURES_COMBAT, SysDefine::explore->map_path, false, &LoadAssetReportErrors);
}

void PopEnterExploreUIForm::SendCard(std::int32_t cardId) {
  HOTFIX(this, cardId);
  card = Model::Row<Model::ICard>(cardId);
  constexpr std::int32_t beforeTheMap = 11;
  const auto figure =
      card ? Control::WorldWindow::AddFigure(*world.root, card->prefab, beforeTheMap) : nullptr;
  if (!figure) return;
  figure->SetWorldPosition({5, 1.6f, 0});
  figure->Add<Control::RoleExploreControl>();
}

void PopEnterExploreUIForm::UpdateProps(const std::string& key) {
  HOTFIX(this, key);
  const auto& props = SysDefine::lisMultiProp;
  if (key != SysDefine::DEL_EXPLORE_UPDATE_PROPS || _isOverExplore || _generaOrder >= props.size()) return;
  const auto& prop = props[_generaOrder++];
  const auto item = Model::Row<Model::IItem>(prop.PropID);
  if (card) tex_CardName->text = card->name;
  if (item) {
    tex_CardGetPropInfo->text = "<color=#746549>" + SysHelper::GetLanguage()->language2202 +
                                "</color> <color=#A37D37>" + item->name + "</color><color=#6B564A> " +
                                std::to_string(prop.PropNum) + "</color>";
    UIHelps::SetIcon(*img_GetProp, item->icon);
    StopRoutines("found");
    StartRoutine(ShowPropHandle(), "found");
  }
  AddProp(prop);
  _isGenera = true;
  if (_generaOrder == props.size()) StartRoutine(ExplorEnd(), "walk");
}

Engine::Routine PopEnterExploreUIForm::ShowPropHandle() {
  HOTFIX_TASK(this);
  img_GetProp->GetNode().SetActive(true);
  co_await Engine::Seconds(1);
  img_GetProp->GetNode().SetActive(false);
}

void PopEnterExploreUIForm::AddProp(const Network::S2C_Explore_SingleProp& prop) {
  HOTFIX(this, prop);
  const auto item = Model::Row<Model::IItem>(prop.PropID);
  if (!item) return;
  auto& row = _lisShowProps.Add();
  UIHelps::SetIcon(*row.Find("Img_PropIcon")->Get<Engine::Image>(), item->icon);
  row.Find("Tex_PropName")->Get<Engine::Label>()->text = item->name;
  row.Find("Tex_PropNum")->Get<Engine::Label>()->text = std::to_string(prop.PropNum);
}

Engine::Routine PopEnterExploreUIForm::ExplorEnd() {
  HOTFIX_TASK(this);
  co_await Engine::Seconds(2);
  _isOverExplore = true;
  ShowEnd();
}

void PopEnterExploreUIForm::ShowEnd() {
  HOTFIX(this);
  tex_CardName->text = tex_CardGetPropInfo->text = "";  // the basket is everybody's
  btn_Jump->GetNode().SetActive(false);
  btn_Confirm->GetNode().SetActive(true);
  explore_end_bg->SetActive(true);
}

// Its end.

/// The same button skips the walk, and afterwards takes home what was found.
void PopEnterExploreUIForm::Confirm() {
  HOTFIX(this);
  if (_isOverExplore) return Collect();
  _isOverExplore = true;
  StopRoutines("walk");
  ShowAllProps();
  for (const auto& walker : world.root->GetInChildren<Control::RoleExploreControl>())
    walker->GetNode().Destroy();
}

void PopEnterExploreUIForm::ShowAllProps() {
  HOTFIX(this);
  Global::Debugger::Log("跳过，清空所有显示道具");
  _lisShowProps.Clear();
  for (const auto& prop : SysDefine::lisMultiProp) AddProp(prop);
  ShowEnd();
}

void PopEnterExploreUIForm::Collect() {
  HOTFIX(this);
  const auto& sure = SysDefine::explore->drop2;
  for (const auto& prop : SysDefine::lisMultiProp)
    SysHelper::GainItemTip(Model::Row<Model::IItem>(prop.PropID), prop.PropNum);
  SysHelper::GainItemTip(Model::Row<Model::IItem>(sure[0]), sure[1]);
  CloseCurrentUIForm();
}

void PopEnterExploreUIForm::OnMsgBackpack() {
  HOTFIX(this);
  isCounted = true;
}

/// However the walk ends, it is counted once.
void PopEnterExploreUIForm::FinishUp() {
  HOTFIX(this);
  if (isCounted) SysDefine::explore = nullptr;
  CountFinds();
}

void PopEnterExploreUIForm::CountFinds() {
  HOTFIX();
  const auto walk = std::exchange(SysDefine::explore, nullptr);
  if (!walk) return;
  const auto count = [](std::int32_t id, std::int32_t number) {
    if (!SysHelper::CheckIsCoin(id)) SysHelper::SetAppointPropNum(id, number);
  };
  for (const auto& prop : SysDefine::lisMultiProp) count(prop.PropID, prop.PropNum);
  count(walk->drop2[0], walk->drop2[1]);
}

void PopEnterExploreUIForm::CloseCurrentUIForm() {
  HOTFIX(this);
  CloseUIForm();
  OpenUIForm(SysDefine::UI_PRE_POP_EXPLORE_UIFORM);
}

}  // namespace View
