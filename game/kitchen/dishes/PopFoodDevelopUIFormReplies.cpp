/*
 * Applies the server's answer to an attempt at learning or improving a dish. OnMsgDevelopFood
 * pairs the reply with its request, then Reveal records the ingredients that were right, or
 * TakeStep pays and raises the level. Both write to the player's data under the shop and dish of
 * the request, because the form may show another dish by then. The data is changed before anyone
 * is told, so listeners read the new state.
 */
#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/dishes/PopFoodDevelopUIForm.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Restaurant.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using Model::Row;

namespace {
enum Result { done = 1, tried = 3 };
}

void PopFoodDevelopUIForm::OnMsgDevelopFood(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_DevelopFood>(message);
  auto request = Network::Requests::Answered<Network::C2S_DevelopFood>();
  // Without a remembered request, the dish and shop on screen stand in for it. Only those two
  // fields are filled in here.
  if (!request && SysDefine::currFoodState.food)
    request = {.FoodId = SysDefine::currFoodState.food->id, .ShopPid = SysDefine::currShopPid};
  if (!reply || !request || (reply->Result != done && reply->Result != tried)) return Network::TipFailure();
  if (reply->Result == tried)
    Reveal(*request, *reply);
  else
    TakeStep(*request);
}

void PopFoodDevelopUIForm::Reveal(const Network::C2S_DevelopFood& request,
                                  const Network::S2C_DevelopFood& reply) {
  HOTFIX(this, request, reply);
  Cost used;
  // One of each ingredient tried is used up, whether or not it was right.
  for (const auto& material : request.unLockItems) used.push_back({material.id, -1});
  SysHelper::SetAppointPropNum(used);
  auto& known = Player().undevelopFoodMatMap[request.ShopPid][request.FoodId];
  std::string names;
  const auto found =
      reply.developFood ? reply.developFood->unLockItems : decltype(reply.developFood->unLockItems)();
  for (const auto& right : found) {
    // Ingredients known from earlier tries are not named again, so a try that finds nothing new
    // gets the plain message.
    if (known.contains(right.id)) continue;
    known[right.id] = true;
    if (const auto item = Row<Model::IItem>(right.id))
      names += (names.empty() ? "" : " ") + UIFW::UIHelps::GetColor(item->color, item->name);
  }
  const auto texts = SysHelper::GetLanguage();
  SysHelper::Tips(names.empty() ? texts->language3935 : Engine::Format(texts->language3936, names));
  const auto& shown = SysDefine::currFoodState.food;
  // The stock and the known ingredients are already updated here. Only the redraw depends on what
  // is shown.
  if (!GetActiveSelf() || !shown || shown->id != request.FoodId) return;
  UpdateUI();
  if (foodMatPanel->IsActiveSelf()) ShowFoodMatPanel();
}

void PopFoodDevelopUIForm::TakeStep(const Network::C2S_DevelopFood& request) {
  HOTFIX(this, request);
  const auto food = Row<Model::IFood>(request.FoodId);
  if (!food) return;
  // A dish that was never learnt has no entry, and this creates one at level 0, which is what
  // marks it as new.
  auto& level = Player().dicDevelopFoodsLev[request.ShopPid][request.FoodId];
  const bool isNew = level == 0;
  // The cost belongs to the level the step starts from, so it must be taken before the level goes
  // up. Otherwise the price of the following step would be charged.
  TakePayment(StepCost(*food, level), request);
  ++level;
  auto& developed = Player().lisDevelopFoods[request.ShopPid];
  if (isNew && std::ranges::count(developed, request.FoodId) == 0) developed.push_back(request.FoodId);

  Global::AudioManager::PlayAudioSource_1("ef_add_cooking");
  const Model::FoodState state{food, Model::FoodStateEnum::Developed, level};
  Network::Post(isNew ? SysDefine::MSG_DEVELOP_FOOD : SysDefine::MSG_UPGRADE_FOOD, state);
  upgradeLackItem.clear();
  developReplaceConfirmPanel->SetActive(false);
  for (const char* key : {SysDefine::DEL_WORKTOP_DEVELOP_UPDATE, SysDefine::DEL_INI_WORKTOP_UIFORM,
                          SysDefine::DEL_WORKTOP_STOCK_UPDATE})
    SysDefine::actNormalHandle(key);  // this form hears the first one too
  Network::Post(SysDefine::MSG_DEVELOP_OR_UPGRADE_FOOD, state);
  const auto texts = SysHelper::GetLanguage();
  SysHelper::Tips(isNew ? texts->language117 : texts->language118);
}

void PopFoodDevelopUIForm::TakePayment(const Cost& cost, const Network::C2S_DevelopFood& request) {
  HOTFIX(this, cost, request);
  Counts lacks;
  for (const auto& lack : request.lackItems) lacks[lack.id] = lack.value;
  Cost paid;
  for (const auto& part : cost) {
    if (part.size() < 2) continue;
    const auto* lack = lacks.Find(part[0]);
    // Only what the player had is taken, and the lacking part is paid with replacements below. A
    // cost of 10 with 3 lacking gives 3 - 10 = -7, and with nothing lacking it gives -10.
    paid.push_back({part[0], (lack ? *lack : 0) - part[1]});
  }
  for (const auto& [id, count] : SysHelper::GetReplaceItem(Config(), lacks)) paid.push_back({id, -count});
  SysHelper::SetAppointPropNum(paid);
}

}  // namespace View
