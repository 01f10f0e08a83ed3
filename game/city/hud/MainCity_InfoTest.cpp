#include <charconv>
#include <optional>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/model/Player.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"

namespace View {

using Global::Debugger;
using Model::Player;
using Network::Net_Helps;

namespace {

template <class Number>
std::optional<Number> ReadNumber(const std::string& text) {
  Number number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

}  // namespace

void MainCity_Info::GetTestComponent() {
  HOTFIX(this);
  _DevelopTest->SetActive(false);
  input_bg->SetActive(false);
  RigisterButton(userNameText->GetNode(), {this, &MainCity_Info::OnClickName});
}

/// Every third tap.
void MainCity_Info::OnClickName() {
  HOTFIX(this);
  _DevelopTest->SetActive(++testClickCount % 3 == 0);
}

void MainCity_Info::OnClickPop() {
  HOTFIX(this);
  input_bg->SetActive(!input_bg->IsActiveSelf());
}

/// An item and how many of it; or "pay" with the number of what was bought.
void MainCity_Info::SenTestData() {
  HOTFIX(this);
  const std::string amount = inputField_PropNum->Text();
  std::string id = inputField_PropID->Text();
  if (id.empty() || amount.empty()) return Debugger::Log("道具ID、数量不能为空，请检查！");
  constexpr std::string_view pay = "pay";
  const bool isPayment = id.find(pay) != id.npos;
  for (std::size_t at; (at = id.find(pay)) != id.npos;) id.erase(at, pay.size());
  const auto number = ReadNumber<std::int32_t>(id);
  const auto count = ReadNumber<std::int64_t>(amount);
  if (!number || (!isPayment && !count)) return Debugger::Log("道具ID、数量必须是整数，请检查！");
  if (isPayment) {
    Debugger::Log("发送订单:" + id);
    return Net_Helps::SendMsgPayNotice(*number, "TE00000000000", Player().Timestamp());
  }
  Debugger::Log("发放道具:Pid:" + std::to_string(Player().Pid) + "  PropID:" + id + " Num:" + amount);
  Network::Requests::Send(Network::C2S_GrantProp{Player().Pid, *number, *count});
}

void MainCity_Info::OnMsgGrantProp(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::Succeeded(Network::Read<Network::S2C_GrantProp>(message))) return;
  Net_Helps::SendMsgBackpack();
  Net_Helps::SendMsgCardSoreFrom();
  Net_Helps::SendMsgUserCardInfo();
  Net_Helps::SendGetAllEquipRequest();
  Net_Helps::SendMsgForDevelopFoods();
}

}  // namespace View
