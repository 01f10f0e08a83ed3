#include "game/partners/equipment/EquipRecycleConfirmUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/equipment/EquipData.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;
using Network::Requests;

void EquipRecycleConfirmUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  gainText->text = Global::SysHelper::GetLanguage()->language1619 + ":";
  whileAlive.Hear<Network::S2C_RECYCLE_EQUIP>({this, &EquipRecycleConfirmUIForm::OnMsgRecycleEquip});
}

void EquipRecycleConfirmUIForm::Opened() {
  HOTFIX(this);
  equips = std::exchange(Global::BlackBoard::Instance().equipRecycleList, {});
  gains.Clear();
  for (const auto& gain : Returns(equips))
    if (const auto item = Model::Row<Model::IItem>(static_cast<std::int32_t>(gain[0])); item && gain[1] > 0)
      gains.Add().Load(std::make_shared<Model::ItemData>(Model::ItemData{item, gain[1]}));
}

std::vector<std::vector<std::int64_t>> EquipRecycleConfirmUIForm::Returns(const Pieces& pieces) {
  using Gains = std::vector<std::vector<std::int64_t>>;
  HOTFIX_RETURN(Gains, pieces);
  Gains sums;
  const auto add = [&](const std::vector<std::int32_t>& pair) {
    if (pair.size() < 2) return;
    const auto known = std::ranges::find(sums, pair[0], [](const auto& sum) { return sum[0]; });
    if (known == sums.end())
      sums.push_back({pair[0], pair[1]});
    else
      (*known)[1] += pair[1];
  };
  for (const auto& piece : pieces) {
    if (piece->itemData) add(piece->itemData->recycle);
    if (piece->star) add(piece->star->recycle);
    if (piece->enhance) add(piece->enhance->recycle);
  }
  return sums;
}

void EquipRecycleConfirmUIForm::OnClickConfirm() {
  HOTFIX(this);
  if (Requests::IsUnderWay<Network::C2S_RECYCLE_EQUIP>()) return;
  Network::C2S_RECYCLE_EQUIP request{Player().Pid};
  for (const auto& piece : equips) request.EidList.push_back(piece->eid);
  if (Requests::SendOnce(request)) asked = equips;
}

void EquipRecycleConfirmUIForm::OnMsgRecycleEquip(const std::string& message) {
  HOTFIX(this, message);
  const auto recycled = std::exchange(asked, {});
  if (!Network::ReadOrTip<Network::S2C_RECYCLE_EQUIP>(message) || recycled.empty()) return;
  std::erase_if(Player().EquipDatas, [&](const auto& piece) {
    return std::ranges::find(recycled, piece->eid, &Model::EquipData::eid) != recycled.end();
  });
  if (GetActiveSelf() && equips == recycled) CloseUIForm();
  Control::RewardHelper::Show(Returns(recycled));
  Network::Net_Helps::SendMsgBackpack();
  Network::Post(SysDefine::MSG_EQUIP_RECYCLE_FINISH, recycled);
  if (std::ranges::all_of(recycled, [](const auto& piece) { return piece->cardId == 0; })) return;
  Network::Net_Helps::SendGetTotalScore();  // who wore it is worth less now
  Network::Net_Helps::SendMsgCardSoreFrom();
}

}  // namespace View
