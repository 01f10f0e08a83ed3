#include "game/partners/cards/CardShowUIForm.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/model/rows/ICard.hpp"

namespace View {

void CardShowUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void CardShowUIForm::Opened() {
  HOTFIX(this);
  auto& board = Global::BlackBoard::Instance();
  const auto card = std::exchange(board.showCardData, nullptr);
  const auto voice = static_cast<std::size_t>(std::exchange(board.cardVoiceType, Model::CardVoiceType::None));
  if (!card) return CloseUIForm();
  cardImg->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, card->picture, false, nullptr);
  content->text = card->solo_talk;
  if (voice < card->voice.size() && !card->voice[voice].empty())
    Global::AudioManager::PlayAudioSource_2(card->voice[voice]);
}

}  // namespace View
