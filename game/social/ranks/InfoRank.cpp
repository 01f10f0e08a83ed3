#include "game/social/ranks/InfoRank.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

namespace View {

void InfoRank::Load(const RankData& data, std::int32_t place) {
  HOTFIX(this, data, place);
  BindFields();  // it may be filled before it is shown
  pid = data.pid;
  one->SetActive(place == 1);
  two->SetActive(place == 2);
  three->SetActive(place == 3);
  playerRankText->GetNode().SetActive(place > 3);
  playerRankText->text = std::to_string(place);
  playerNameText->text = data.userName;
  playerRankValueText->text = std::to_string(data.value);
}

void InfoRank::OnClick() {
  HOTFIX(this);
  if (onTap) onTap(pid);
}

}  // namespace View
