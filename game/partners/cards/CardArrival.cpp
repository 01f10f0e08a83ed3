#include "game/partners/cards/CardArrival.hpp"

#include "engine/core/Clock.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::AudioManager;

void CardArrival::Introduce(const Model::ICard& card, Engine::Image& picture, Engine::Image& rank,
                            Engine::Label& name, Engine::Label& words) {
  HOTFIX(card, picture, rank, name, words);
  picture.picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, card.picture, false, nullptr);
  constexpr const char* ranks[] = {"color_card_shishi", "color_card_chuanqi", "color_card_wushuang"};
  if (card.color >= 3 && card.color <= 5) UIFW::UIHelps::SetIcon(rank, ranks[card.color - 3]);
  name.text = card.name;
  words.text = card.solo_talk;
  if (!card.voice.empty() && !card.voice[0].empty()) AudioManager::PlayAudioSource_2(card.voice[0]);
}

Engine::Tween CardArrival::Turn(Engine::Node& back, Engine::Node& picture,
                                const std::vector<Group>& followers) {
  HOTFIX_RETURN(Engine::Tween, back, picture, followers);
  for (const auto& group : followers)
    for (const auto& node : group) node->SetActive(false);
  picture.SetActive(false);
  picture.SetLocalScale({0, 1, 1});
  back.SetActive(true);
  back.SetLocalScale({1.5f, 1.5f, 1});
  Engine::Tween turn =
      Engine::Tween(back)
          .Scale(1, 0.4f)
          .Ease(Engine::Ease::OutBack)
          .ScaleX(0, 0.15f)
          .Then([&back, &picture] {
            back.SetActive(false);
            picture.SetActive(true);
          })
          .On(picture)
          .ScaleX(1, 0.2f)
          .Then([] { AudioManager::PlayAudioSource_1(Global::SysDefine::MUSIC_EF_GET_ITEM); });
  for (std::size_t i = 0; i < followers.size(); ++i) {
    if (i > 0) turn.Wait(0.25f);
    turn.Then([group = followers[i]] {
      for (const auto& node : group)
        if (node) node->SetActive(true);
    });
  }
  return turn;
}

double CardArrival::hurriedAt = -1;

bool CardArrival::Hurry(Engine::Tween& turn) {
  HOTFIX_RETURN(bool, turn);
  constexpr double doubleTap = 0.3;
  const double now = Engine::Clock::Shared().Real();
  if (!turn) return now - hurriedAt < doubleTap;
  turn.Complete();
  hurriedAt = now;
  return true;
}

}  // namespace View
