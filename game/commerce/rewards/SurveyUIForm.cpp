#include "game/commerce/rewards/SurveyUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ISurvey.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Social.hpp"

namespace View {

using Global::SysHelper;
using Model::Player;
using Network::Requests;

void SurveyUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  for (const auto& row : Model::Rows<Model::ISurvey>()) {
    const auto number = static_cast<std::int32_t>(surveyDatas.size()) + 1;
    surveyDatas.push_back(
        std::make_shared<Model::SurveyData>(row, number, static_cast<Model::SurveyType>(row->q_type)));
  }
  whileAlive.Hear<Network::S2C_SUBMIT_SURVERY>({this, &SurveyUIForm::OnMsgSubmitSurvery});
  LoadRewards();
}

void SurveyUIForm::LoadRewards() {
  HOTFIX(this);
  const auto reward = Model::Settings("survey_reward");
  for (std::size_t i = 0; i + 1 < reward.size(); i += 2) {
    const auto item = Model::Row<Model::IItem>(reward[i]);
    if (!item) continue;
    rewardData.push_back({reward[i], reward[i + 1]});
    auto& cell = rewards.Add();
    cell.Load(std::make_shared<Model::ItemData>(item, reward[i + 1]));
    cell.sourceCallback = [this, id = item->id] { UIFW::UIHelps::GotoGetStuffPathUIForm(this, id); };
  }
}

void SurveyUIForm::Opened() {
  HOTFIX(this);
  OnClickExitRewardsPanel();
  UpdateUI();
  UpdateSubmitUI();
}

void SurveyUIForm::UpdateUI() {
  HOTFIX(this);
  surveyRoot->Get<Engine::Rect>()->SetAnchoredPosition({0, 0});
  infoSurveyList.Clear();
  for (const auto& survey : surveyDatas) infoSurveyList.Add().Load(survey);
}

void SurveyUIForm::UpdateSubmitUI() {
  HOTFIX(this);
  submitBtn->GetNode().SetActive(!Player().isFinishSurvey);
  submitedBtn->GetNode().SetActive(Player().isFinishSurvey);
}

void SurveyUIForm::OnClickShowRewardsPanel() {
  HOTFIX(this);
  rewardsPanel->SetActive(true);
}

void SurveyUIForm::OnClickExitRewardsPanel() {
  HOTFIX(this);
  rewardsPanel->SetActive(false);
}

/// Not while the answers are on their way.
void SurveyUIForm::OnClickExit() {
  HOTFIX(this);
  if (!Requests::IsUnderWay<Network::C2S_SUBMIT_SURVERY>()) BaseUIForm::OnClickExit();
}

// The answers.

void SurveyUIForm::OnClickSubmit() {
  HOTFIX(this);
  if (Requests::IsUnderWay<Network::C2S_SUBMIT_SURVERY>()) return;
  for (const auto& question : infoSurveyList.rows)
    if (const auto missing = question->CheckFinish(); missing != 0)
      return SysHelper::Tips(SysHelper::GetLanguage(missing));
  SendSubmitSurvery();
}

void SurveyUIForm::SendSubmitSurvery() {
  HOTFIX(this);
  std::vector<Network::C2S_SUBMIT_SURVERY_OPTION_DATA> answers;
  for (const auto& question : infoSurveyList.rows)
    answers.push_back(
        {question->data->staticData->id, question->GetChoiceIndexList(), question->GetInputContent()});
  Requests::SendOnce(Network::C2S_SUBMIT_SURVERY{Player().Pid, answers});
}

/// After a lost reply the server may have them already.
void SurveyUIForm::OnMsgSubmitSurvery(const std::string& message) {
  HOTFIX(this, message);
  constexpr std::int32_t again = 3;
  const auto reply = Network::Read<Network::S2C_SUBMIT_SURVERY>(message);
  const bool isNew = Network::Succeeded(reply);
  if (!isNew && (!reply || reply->result != again)) return Network::TipFailure();
  Player().isFinishSurvey = true;
  UpdateSubmitUI();
  SendMessage(Global::SysDefine::MSG_FINISH_SURVEY);
  if (!isNew) return OnClickSubmited();
  Control::RewardHelper::Grant(rewardData);
}

void SurveyUIForm::OnClickSubmited() {
  HOTFIX(this);
  constexpr std::int32_t done = 4606;
  SysHelper::Tips(SysHelper::GetLanguage(done));
}

}  // namespace View
