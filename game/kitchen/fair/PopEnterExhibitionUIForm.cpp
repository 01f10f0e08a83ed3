#include "game/kitchen/fair/PopEnterExhibitionUIForm.hpp"

#include <algorithm>
#include <numeric>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/fair/ExhibitionHeroControl.hpp"
#include "game/kitchen/fair/FairProfit.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IFair_result.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Global::SysDefine;
using Global::SysHelper;
using UIFW::UIHelps;

void PopEnterExhibitionUIForm::Wake() {
  HOTFIX(this);
  // The cover with the window darkens enough. Nothing but the settlement closes the fair: the layout takes
  // the taps.
  ShowAs(Type::PopUp, Mask::Lucency, Mode::ReverseChange);
  customer_list = Model::Row<Model::IMisc_conf>(SysDefine::TABLE_CUSTOMER_LIST);
  board = {chatModule, empty_chatDispaly, "Tex_ChatModule", {1020, 86.5f}, 4};
}

void PopEnterExhibitionUIForm::Opened() {
  HOTFIX(this);
  IniEnterExhibitionPanel();
}

void PopEnterExhibitionUIForm::IniEnterExhibitionPanel() {
  HOTFIX(this);
  const auto result = Model::Row<Model::IFair_result>(SysDefine::exhibitionResultID);
  news = result ? result->news : std::vector<std::string>{};
  UIHelps::SetIcon(*img_gold, FairProfit::AwardIcon(0));
  UIHelps::SetIcon(*img_exp, FairProfit::AwardIcon(1));
  ShowTakings(0, 0);
  BuildStage();
  StartRoutine(GeneraHeroInLeft());
  StartRoutine(GeneraHeroInRight());
  GeneraRandomLis();
  StartRoutine(UpdateTreeView());
  StartRoutine(UpdateNewsInfo());
}

void PopEnterExhibitionUIForm::Hidden() {
  HOTFIX(this);
  _goldDataMax = _randomSum = 0;
  _goldAccu = _expAccu = 0;
  _lisRandomNum.clear();
  ClearExhibitionCache();
}

// The stage.

void PopEnterExhibitionUIForm::BuildStage() {
  HOTFIX(this);
  constexpr Engine::Vec2 maskR_size{1030, 500}, maskR_pos{0, 450};
  world.Open(maskR_size, maskR_pos);
  world.root->SetLocalPosition({0, maskR_pos.y / Engine::Screen::unitsPerWorld, 0});
  stage = AddLayer("bg_exhibition0", 10);
  AddLayer("bg_exhibition1", 12);
}

Engine::Ref<Engine::Node> PopEnterExhibitionUIForm::AddLayer(const char* picture, std::int32_t order) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, picture, order);
  const auto layer = world.Add(AB_Define::AB_PRE_EXHIBITION, "Exhibition_bg");
  if (!layer) return nullptr;
  const auto sprite = layer->Get<Engine::SpriteRenderer>();
  sprite->picture =
      AssetBundleMgr::GetInstance().LoadAssetSprite(AB_Define::AB_TEXTURES_COMBAT, picture, false, nullptr);
  sprite->sortingOrder = order;
  return layer;
}

Engine::Routine PopEnterExhibitionUIForm::GeneraHeroInLeft() {
  HOTFIX_TASK(this);
  while (true) {
    GeneraCustomer(1);
    co_await Engine::Seconds(5);
  }
}

Engine::Routine PopEnterExhibitionUIForm::GeneraHeroInRight() {
  HOTFIX_TASK(this);
  co_await Engine::Seconds(1);
  while (true) {
    GeneraCustomer(2);
    co_await Engine::Seconds(5);
  }
}

void PopEnterExhibitionUIForm::GeneraCustomer(std::int32_t generaPos) {
  HOTFIX(this, generaPos);
  if (!customer_list || customer_list->value.empty() || !stage) return;
  if (_generaCusIndex >= customer_list->value.size()) _generaCusIndex = 0;
  const auto customer = Model::Row<Model::ICustomer>(customer_list->value[_generaCusIndex++]);
  constexpr std::int32_t betweenLayers = 11;
  const auto figure =
      customer ? Control::WorldWindow::AddFigure(*stage, customer->prefab, betweenLayers) : nullptr;
  if (!figure) return;
  figure->SetLocalPosition(generaPos == 1 ? Engine::Vec3{-3, -3, 0} : Engine::Vec3{4, -0.5f, 0});
  figure->Add<Control::ExhibitionHeroControl>().StartMoveTarget(generaPos);
}

void PopEnterExhibitionUIForm::ClearExhibitionCache() {
  HOTFIX(this);
  world.Close();
  bars.Clear();
  ClearNews();
}

// The takings.

void PopEnterExhibitionUIForm::GeneraRandomLis() {
  HOTFIX(this);
  _lisRandomNum.resize(10);
  for (auto& weight : _lisRandomNum) weight = SysHelper::GetRandomNext(1, 100);
  _randomSum = std::accumulate(_lisRandomNum.begin(), _lisRandomNum.end(), 0);
  _goldDataMax = std::ranges::max(_lisRandomNum);
}

Engine::Routine PopEnterExhibitionUIForm::UpdateTreeView() {
  HOTFIX_TASK(this);
  constexpr float _treeParentH = 350;
  const auto goldSum = FairProfit::At(0).count, expSum = FairProfit::At(1).count;
  for (std::size_t i = 0; i < _lisRandomNum.size(); ++i) {
    const auto weight = _lisRandomNum[i];
    tex_DataNum->text = Engine::Format(SysHelper::GetLanguage()->language2102, i + 1);
    const float height = _treeParentH * static_cast<float>(weight) / static_cast<float>(_goldDataMax);
    co_await UpdateTreeBar(bars.Add(), height, goldSum * weight / _randomSum, expSum * weight / _randomSum,
                           goldSum, expSum);
  }
  co_await Engine::Seconds(2);
  OpenUIForm(SysDefine::UI_PRE_POP_END_EXHIBITION_UIFORM);
}

Engine::Routine PopEnterExhibitionUIForm::UpdateTreeBar(Engine::Ref<Engine::Node> bar, float barHeight,
                                                        std::int64_t goldNum, std::int64_t expNum,
                                                        std::int64_t goldSum, std::int64_t expSum) {
  HOTFIX_TASK(this, bar, barHeight, goldNum, expNum, goldSum, expSum);
  constexpr float _treeWidth = 45;
  for (int height = 0; static_cast<float>(height) < barHeight; height += 2) {
    const double part = height / static_cast<double>(barHeight);
    bar->GetRect()->SetSize({_treeWidth * static_cast<float>(part), static_cast<float>(height)});
    const auto counted = [part](std::int64_t sum, std::int64_t before) {
      return before + static_cast<std::int64_t>(static_cast<double>(sum) * part);
    };
    if (static_cast<float>(height + 2) < barHeight) {
      ShowTakings(counted(goldNum, _goldAccu), counted(expNum, _expAccu));
    } else {
      ShowTakings(goldSum, expSum);
    }
    co_await Engine::EndOfFrame();
  }
  _goldAccu += goldNum;
  _expAccu += expNum;
}

void PopEnterExhibitionUIForm::ShowTakings(std::int64_t gold, std::int64_t exp) {
  HOTFIX(this, gold, exp);
  tex_goldNum->text = std::to_string(gold);
  tex_expNum->text = std::to_string(exp);
}

}  // namespace View
