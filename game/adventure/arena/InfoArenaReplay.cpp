#include "game/adventure/arena/InfoArenaReplay.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Global::SysHelper;

void InfoArenaReplay::Load(std::shared_ptr<Model::ArenaReplayData> record) {
  HOTFIX(this, record);
  catCallBack = nullptr;
  InfoBase::Load(std::move(record));
  if (leftNameText) leftNameText->text = data->leftName;
  if (rightNameText) rightNameText->text = data->rightName;
  ShowResult();
  ShowRank(leftRankText, data->leftRank);
  ShowRank(rightRankText, data->rightRank);
  ShowTime();
}

/// Who attacks can only rise, and who is attacked only fall.
void InfoArenaReplay::ShowResult() {
  HOTFIX(this);
  const bool hasLeftWon = data->battleResult == Model::BattleResult::Win;
  Show(leftWinTitle, hasLeftWon);
  Show(leftFailTitle, !hasLeftWon);
  Show(rightWinTitle, !hasLeftWon);
  Show(rightFailTitle, hasLeftWon);
  Show(leftRise, data->leftRank < data->leftBeforeRank);
  Show(leftNoChange, data->leftRank == data->leftBeforeRank);
  Show(rightFall, data->rightRank > data->rightBeforeRank);
  Show(rightNoChange, data->rightRank == data->rightBeforeRank);
}

void InfoArenaReplay::ShowTime() {
  HOTFIX(this);
  if (!timeText) return;
  constexpr std::int32_t minute = 60, hour = 60 * minute, day = 24 * hour;
  const auto& texts = *SysHelper::GetLanguage();
  const std::int32_t age = std::max(Model::Player().Timestamp() - data->timestamp, minute);
  timeText->text = UIFW::UIHelps::TimeFormatConvert(age, age > day    ? texts.language1511
                                                         : age > hour ? texts.language1512
                                                                      : texts.language1513);
}

void InfoArenaReplay::ShowRank(const Engine::Ref<Engine::Label>& text, std::int32_t rank) {
  HOTFIX(text, rank);
  if (!text) return;
  const auto& texts = *SysHelper::GetLanguage();
  text->text =
      rank < Model::ArenaReplayData::UNRANKED ? Engine::Format(texts.language1514, rank) : texts.language1502;
}

void InfoArenaReplay::Show(const Engine::Ref<Engine::Node>& mark, bool isOn) {
  HOTFIX(mark, isOn);
  if (mark) mark->SetActive(isOn);
}

void InfoArenaReplay::OnClickCat() {
  HOTFIX(this);
  if (catCallBack) catCallBack();
}

}  // namespace View
