#include "game/commerce/pay/InfoFund.hpp"

#include "engine/core/Format.hpp"
#include "engine/text/Label.hpp"

#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

void InfoFund::Load(std::shared_ptr<Model::FundData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  tex_order->text = std::to_string(data->staticData->show_id);
  LoadProps(freeProps, data->staticData->award_free, &InfoFund::onFree);
  LoadProps(paidProps, data->staticData->award_pay, &InfoFund::onPaid);
  UpdateUI();
}

void InfoFund::LoadProps(UIFW::RowList<InfoFundProp>& props, const Awards& awards,
                         Engine::Delegate<void()> InfoFund::*onTap) {
  HOTFIX(this, props, awards, onTap);
  props.Clear();
  for (const auto& award : awards) {
    const auto item = Model::Row<Model::IItem>(award.at(0));
    if (!item) continue;
    auto& prop = props.Add();
    prop.Load(std::make_shared<Model::ItemData>(item, award.at(1)));
    prop.sourceCallback = [this, onTap] {
      if (this->*onTap) (this->*onTap)();
    };
  }
}

void InfoFund::UpdateUI() {
  HOTFIX(this);
  const Model::FundData& step = *data;
  const bool isColoured = step.staticData->grow_type != 1;
  tex_fund_title->text = Engine::Format(
      isColoured ? "<color=#825E34>{0}</color><color=#DF6134>（{1}/{2}）</color>" : "{0}（{1}/{2}）",
      step.staticData->desc, step.score, step.staticData->conditon);
  using Mark = InfoFundProp::Mark;
  const auto mark = [&](bool isOwned, bool isTaken) {
    return !step.IsReached() ? Mark::TooEarly
           : !isOwned        ? Mark::NotBought
           : isTaken         ? Mark::Taken
                             : Mark::Open;
  };
  for (const auto& prop : freeProps.rows) prop->ShowMark(mark(true, step.isFreeTaken));
  for (const auto& prop : paidProps.rows) prop->ShowMark(mark(step.isBought, step.isPaidTaken));
  freeRedDot->SetActive(step.IsFreeWaiting());
  chargeRedDot->SetActive(step.IsPaidWaiting());
}

}  // namespace View
