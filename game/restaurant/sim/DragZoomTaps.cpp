// What a finger does to people and furniture.
#include "engine/reflect/Hotfix.hpp"

#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/premises/furniture/FurnitureComp.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/CashierController.hpp"
#include "game/restaurant/npc/CashierData.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerSaleControl.hpp"
#include "game/restaurant/npc/GarbageController.hpp"
#include "game/restaurant/npc/PromoterController.hpp"
#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/npc/RichManController.hpp"
#include "game/restaurant/npc/ThiefController.hpp"
#include "game/restaurant/npc/WaiterController.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::CustomerTalk;
using UIFW::MessageCenter;

namespace {

/// Heard like a button.
void Click() { Global::AudioManager::PlayAudioSource_2(SysDefine::MUSIC_EF_CLICK); }

void Open(const char* form) {
  Click();
  UIFW::UIManager::GetInstance().ShowUIForm_(form, false);
}

bool IsFever() {
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  return shop && (*shop)->isFever;
}

template <class Role>
void ShowCard(Engine::Node& npc) {
  if (IsFever()) return;
  BlackBoard::Instance().showCardData = npc.Get<Role>()->data()->card;
  BlackBoard::Instance().cardVoiceType = Model::CardVoiceType::Work;
  Open(SysDefine::UI_PRE_CARD_SHOW_UIFORM);
}

}  // namespace

void DragZoom::ClickNPC(Engine::Node& npc) {
  HOTFIX(this, npc);
  const std::string& tag = npc.tag;
  if (tag == SysDefine::TAG_THIEF) {
    const auto thief = npc.Get<ThiefController>();
    if (thief->CheckCanAttacked()) thief->BeAttacked();
  } else if (tag == SysDefine::TAG_RICHMAN) {
    const auto richMan = npc.Get<RichManController>();
    if (richMan->CheckCanAttacked()) richMan->BeAttacked();
  } else if (tag == SysDefine::TAG_GARBAGE) {
    const auto garbage = npc.Get<GarbageController>();
    if (garbage->CheckCanClear()) garbage->ClearGarbage();
  } else if (tag == SysDefine::TAG_CUSTOMER) {
    ManualCustomerConsume(*npc.Get<CustomerController>());
  } else if (tag == SysDefine::TAG_CUSTOMER_SALE) {
    npc.Get<CustomerSaleControl>()->ShowDialogue();
  } else if (tag == SysDefine::TAG_BUSINESS) {
    Click();
    MessageCenter::SendMessage(SysDefine::MSG_OPEN_RANDOM_SHOP);
  } else if (tag == SysDefine::TAG_BUSINESS_EVENT) {
    if (!npc.Get<BusinessEventController>()->CheckIdle()) return;
    Open(SysDefine::UI_PRE_BUSINESS_EVENTS_UIFORM);
    MessageCenter::SendMessage(SysDefine::MSG_FINISH_CLICK_BUSINESS_EVENT);
  } else if (tag == SysDefine::TAG_COOK) {
    Open(SysDefine::UI_PREFABS_POP_WORKTOP_UIFORM);
  } else if (tag == SysDefine::TAG_CASHIER) {
    ShowCard<CashierController>(npc);
  } else if (tag == SysDefine::TAG_WAITER) {
    ShowCard<WaiterController>(npc);
  } else if (tag == SysDefine::TAG_PROMOTER) {
    ShowCard<PromoterController>(npc);
  }
}

void DragZoom::ManualCustomerConsume(CustomerController& customer) {
  HOTFIX(this, customer);
  if (!customer.CheckConsume()) return customer.ShowCustomerDialogue();
  const auto language = SysHelper::GetLanguage();
  const auto& director = *SysDefine::dicShops.at(SysDefine::currShopPid)->aiManager;
  if (!director.CheckSuitFurniture(customer)) {
    customer.ShowCustomerDialogue(customer.GetLine(CustomerTalk::SolicitFail));
    return SysHelper::Tips(language->language1916);
  }
  if (!director.CheckCustomerGroupEnquene(customer)) {
    customer.ShowCustomerDialogue(customer.GetLine(CustomerTalk::FullCustomer));
    return SysHelper::Tips(language->language1915);
  }
  // Whoever is still learning always succeeds.
  if (GuideHelper::CheckGuideCompleted(SysDefine::mainGuideGroupMisc) &&
      !SysHelper::RateCalculation(SysDefine::solicitSuccRate->value.at(0), 100))
    return SysHelper::Tips(language->language1915);
  customer.ShowCustomerDialogue(customer.GetLine(CustomerTalk::SolicitSuccess));
  customer.SetToConsume();
  Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_GET_CUSTOMER);
  Network::Net_Helps::SendMsgSucceedSolicit();
  SysHelper::Tips(language->language1914);
  MessageCenter::SendMessage(SysDefine::MSG_FINISH_CLICK_CUSTOMER);
}

void DragZoom::ClickFurniture(Engine::Node& furniture) {
  HOTFIX(this, furniture);
  if (IsFever()) return;
  const auto piece = furniture.Get<FurnitureComp>();
  const auto* places = Model::PlayerKernalData::GetInstance().dicUserFurniture.Find(SysDefine::currShopPid);
  const auto* place = places ? places->Find(piece->mapPos) : nullptr;
  if (place && place->usingFurni != 0) {
    BlackBoard::Instance().furnitureComp = piece;
    return Open(SysDefine::UI_PRE_FURNITURE_QUICK_UIFORM);
  }
  BlackBoard::Instance().furnJumpMapPos = piece->mapPos;
  Open(SysDefine::UI_PREFABS_FURNITURE_UIFORM);
}

}  // namespace Control
