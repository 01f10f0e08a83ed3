#include "game/social/family/ChildArrival.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/CardVoiceType.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/network/Replies.hpp"
#include "game/social/family/ChildData.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

std::shared_ptr<Model::ChildData> ChildArrival::Make(std::int32_t id, std::int32_t parent,
                                                     std::int32_t quality) {
  HOTFIX_RETURN(std::shared_ptr<Model::ChildData>, id, parent, quality);
  if (id == 0) return nullptr;
  const auto child = std::make_shared<Model::ChildData>();
  child->staticData = Model::Row<Model::IChild>(id);
  child->parent = Model::Row<Model::ICard>(parent);
  child->quality = Model::Row<Model::IChildQuality>(quality);
  return child;
}

void ChildArrival::Announce(std::int32_t id, std::int32_t parent, std::int32_t quality) {
  HOTFIX(id, parent, quality);
  const auto child = Make(id, parent, quality);
  if (!child) return;
  Global::BlackBoard::Instance().dateChild = child;
  Network::Post(Global::SysDefine::MSG_GAIN_CHILD, child);
  constexpr auto glad = static_cast<std::size_t>(Model::CardVoiceType::Interact);
  if (child->parent && child->parent->voice.size() > glad && !child->parent->voice[glad].empty())
    Global::AudioManager::PlayAudioSource_2(child->parent->voice[glad]);
  UIFW::UIManager::GetInstance().ShowUIForm_("ChildGainUIForm");
}

}  // namespace Control
