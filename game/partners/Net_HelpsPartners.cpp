// Partners, their posts and skills, and equipment.
#include <algorithm>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Renewed.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/partners/equipment/EquipData.hpp"
#include "game/partners/equipment/EquipHelper.hpp"
#include "game/partners/equipment/EquipRefiningData.hpp"
#include "game/partners/equipment/RefiningData.hpp"

namespace Network {

using Global::Debugger;
using Global::SysDefine;
using Model::Config;
using Model::Player;

namespace {

/// The partners' lists by post. A core reply makes them, but the loading goes on without one.
std::vector<std::vector<Model::CardShopJob>>& Posts() {
  constexpr std::size_t count = 6;
  auto& posts = Player().LisCard;
  if (posts.size() < count) posts.resize(count);
  return posts;
}
constexpr std::size_t allPartners = 5;

/// A partner's value for a post; null where there is no such post.
std::int32_t PB_CardInfo::*ValueFor(std::int32_t post) {
  switch (post) {
    case 0:
      return &PB_CardInfo::Extend;
    case 2:
      return &PB_CardInfo::Cook;
    case 3:
      return &PB_CardInfo::Waiter;
    case 4:
      return &PB_CardInfo::Shopowner;
    default:
      return nullptr;
  }
}

void TakeValuesOfThePostBeingEdited(const std::vector<PB_CardInfo>& cards) {
  Player().DicMultipleNature.clear();
  const auto post = SysDefine::manageCurrentPortType;
  const auto value = ValueFor(post);
  if (!value) return Debugger::Log("错误：不存在当前岗位类型 " + std::to_string(post));
  for (const auto& card : cards) Player().DicMultipleNature[card.CardID] = card.*value;
}

void ListWhoIsMissing() {
  Player().LisNotOwnedCard.clear();
  if (!SysDefine::allCardList) return;
  const auto& owned = Player().DicCardLevel;
  std::ranges::copy_if(SysDefine::allCardList->value, std::back_inserter(Player().LisNotOwnedCard),
                       [&](std::int32_t card) { return !owned.contains(card); });
}

/// A raised partner changes almost everything that is shown of it.
void AskForWhatAPartnerChanges() {
  Net_Helps::SendMsgUserCardInfo();
  Net_Helps::SendMsgBackpack();
  Net_Helps::SendGetTotalScore();
  Net_Helps::SendMsgCardSoreFrom();
}

template <class Reply, class Request>
void OnRaised(const std::string& message, std::int32_t Request::*card, const char* key) {
  if (!Succeeded(Read<Reply>(message))) {
    TipFailure();
    return SysDefine::actNormalHandle(SysDefine::DEL_PARTNER_ROLE_INFO_UIFORM_DISPLAY);
  }
  const auto request = Requests::Answered<Request>();
  Post(key, request ? (*request).*card : SysDefine::patnerSelectCardID);
  AskForWhatAPartnerChanges();
}

/// None for a piece that this version of the game doesn't know.
std::shared_ptr<Model::EquipData> MakeEquip(const S2C_GET_ALL_EQUIP_EquipData& piece) {
  auto row = Model::Row<Model::IEquip>(piece.Id);
  if (!row) {
    Debugger::LogError("equip" + std::to_string(piece.Id));
    return nullptr;
  }
  const auto lines = ReadList<Model::RefiningData>(piece.Refining);
  auto equip = std::make_shared<Model::EquipData>(Model::EquipData{
      .staticData = std::move(row),
      .itemData = Model::Row<Model::IItem>(piece.Id),
      .eid = piece.Eid,
      .enhance = Control::EquipHelper::GetEnhance(Config(), piece.Enhance),
      .star = Control::EquipHelper::GetStar(piece.Id, piece.Star),
      .refiningCount = piece.RefiningCount,
      .refiningList = Control::EquipHelper::MakeRefiningList(lines, Config()),
      .cardId = piece.CardId,
  });
  equip->score = Control::EquipHelper::CalculateEquipSorce(*equip, Config());
  return equip;
}

}  // namespace

void Net_Helps::OnMsgUserCardsInfo(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_UserCardInfo>(message);
  if (!reply) return;
  Player().DicCardLevel.clear();
  Player().DicQuality.clear();
  Player().DicCardFavors.clear();
  auto& partners = Posts()[allPartners];
  const auto before = partners.size();
  partners.clear();
  for (const auto& card : reply->LisCard) {
    Player().DicCardLevel[card.CardID] = card.Level;
    Player().DicQuality[card.CardID] = card.Quality;
    Player().DicCardFavors[card.CardID] = card.Favors;
    partners.push_back({card.CardID, card.ShopPid, card.Extend, card.Cook, card.Waiter, card.Shopowner});
  }
  TakeValuesOfThePostBeingEdited(reply->LisCard);
  ListWhoIsMissing();
  for (const char* key : {"OpenPopManageUIForm", SysDefine::DEL_PARTNER_ROLE_INFO_UIFORM_DISPLAY,
                          SysDefine::DEL_UPDATE_PARTNER_UIFORM, SysDefine::DEL_ADVENTURE_LEVEL_INI_CARD,
                          SysDefine::DEL_CARD_FAVORS_UPDATE})
    SysDefine::actNormalHandle(key);
  Post(SysDefine::MSG_GET_CARD_LIST);
  if (before > 0 && partners.size() > before) Post(SysDefine::MSG_ADD_CARD);
}

void Net_Helps::OnMsgCardLvUp(const std::string& message) {
  HOTFIX(message);
  OnRaised<S2C_CardLvUp>(message, &C2S_CardLvUp::CardId, SysDefine::MSG_UPGRADE_CARD);
}

void Net_Helps::OnMsgCardAdvUp(const std::string& message) {
  HOTFIX(message);
  OnRaised<S2C_CardAdvUp>(message, &C2S_CardAdvUp::CardID, SysDefine::MSG_UPGRADE_CARD_ADVANCED);
}

void Net_Helps::OnMsgAddCardFavors(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_AddCardFavors>(message);
  if (!Succeeded(reply)) return Debugger::Log(reply ? reply->Msg : "");
  const auto request = Requests::Answered<C2S_AddCardFavors>();
  Player().DicCardFavors[request ? request->CardId : SysDefine::patnerSelectCardID] = reply->Favors;
  Post(SysDefine::MSG_ADD_CARD_FAVOR, *reply);
  Post(SysDefine::MSG_UPDATE_CARD_FAVOR);
  SendMsgUserCardInfo();
}

void Net_Helps::OnMsgCardSkillsLevel(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_UserSkillSort>(message);
  if (!Succeeded(reply)) return TipFailure();
  Player().cardSkillsLevel = reply->SkillsSort;
  SysDefine::actNormalHandle(SysDefine::DEL_PARTNER_ROLE_INFO_UIFORM_DISPLAY);
}

void Net_Helps::OnMsgUpgradeCardSkill(const std::string& message) {
  HOTFIX(message);
  if (!Succeeded(Read<S2C_UpgradeCardSkill>(message))) return Post(SysDefine::MSG_UPGRADE_SKILL_FAIL);
  const auto request = Requests::Answered<C2S_UpgradeCardSkill>();
  const auto asked = request ? Model::Row<Model::ISkill>(request->SkillID) : nullptr;
  Post(SysDefine::MSG_UPGRADE_CARD_SKILL, asked ? asked : SysDefine::selectCardSkill);
  SendMsgBackpack();
  SendMsgCardSkillsLevel();
  Global::SysHelper::Tips(Global::SysHelper::GetLanguage()->language123);
}

void Net_Helps::OnMsgCardScoreFrom(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_CardScoreFrom>(message);
  if (!reply) return;
  SysDefine::cardScoreFrom = reply;
  SysDefine::actNormalHandle(SysDefine::DEL_BACKPACK_SYS_SCORE);
  Post(SysDefine::MSG_GET_CARD_SCORE);
}

void Net_Helps::OnMsgCookAttr(const std::string& message) {
  HOTFIX(message);
  if (SysDefine::cookAttr) return;  // only the first one after SendGetTotalScore counts
  SysDefine::cookAttr = Read<S2C_CookAttr>(message);
  if (SysDefine::cookAttr) SysDefine::actNormalHandle(SysDefine::DEL_MAIN_INFO_TOTAL_SCORE);
}

void Net_Helps::OnMsgLineupAttributes(const std::string& message) {
  HOTFIX(message);
  if (SysDefine::lineupAttributes) return;  // likewise
  SysDefine::lineupAttributes = Read<S2C_LineupAttributes>(message);
  if (SysDefine::lineupAttributes) SysDefine::actNormalHandle(SysDefine::DEL_MAIN_INFO_TOTAL_SCORE);
}

void Net_Helps::OnMsgStaffData(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_StaffData>(message);
  if (!Succeeded(reply)) {
    Debugger::LogError("错误：接收玩家员工配置信息");
    return TipFailure();
  }
  constexpr std::pair<std::int32_t, Engine::RecordText PB_ShopStaff::*> posts[] = {
      {0, &PB_ShopStaff::ExtendSet},
      {2, &PB_ShopStaff::CookSet},
      {3, &PB_ShopStaff::ServeSet},
      {4, &PB_ShopStaff::Shopowner},
  };
  Player().StaffMap.clear();
  for (const auto& [post, field] : posts) Posts()[static_cast<std::size_t>(post)].clear();
  for (const auto& shop : reply->ShopStaffs) {
    auto& staff = Player().StaffMap[shop.ShopPid];
    for (const auto& [post, field] : posts) {
      auto& there = staff[post];
      for (const auto card : ReadList(shop.*field)) {
        Posts()[static_cast<std::size_t>(post)].push_back({.cardId = card, .shopPid = shop.ShopPid});
        there.push_back(card);
      }
    }
  }
  Post(SysDefine::MSG_ADJUST_CARD_WORK);
}

void Net_Helps::OnMsgGetAllEquipRequest(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_GET_ALL_EQUIP>(message);
  if (!Succeeded(reply)) return TipFailure();
  if (reply->Before == 0) Player().EquipDatas.clear();
  for (const auto& piece : reply->Equips)
    if (auto equip = MakeEquip(piece))
      Player().EquipDatas.push_back(Model::Renewed(piece.Eid, std::move(equip)));
  Post(SysDefine::MSG_GET_ALL_EQUIP);
}

}  // namespace Network
