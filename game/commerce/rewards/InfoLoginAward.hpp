#pragma once
#include "engine/core/Delegate.hpp"

#include "game/model/rows/ILogin_award.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IItem;
}

namespace View {

/// A day of the first week with its present.
class InfoLoginAward : public UIFW::InfoBase<Model::ILogin_award> {
 public:
  enum class State { Coming, Available, Received };

  void Load(std::shared_ptr<Model::ILogin_award> record) override;
  void SetState(State state);

  std::shared_ptr<Model::IItem> item;
  /// Takes the present; anything else that a tap does is the row's own affair.
  Engine::Delegate<void(InfoLoginAward&)> onReceive;

 protected:
  void Wake() override;

 private:
  void OnClick();

  State state = State::Coming;
  Bound<Engine::Image> frame{"Img_reward_color"}, icon{"Img_reward_icon"};
  Bound<Engine::Label> days{"Tex_days"}, rewardNum{"Tex_reward_num"};
  Bound<> available{"Img_available"}, redDot{"Img_red_dot"}, receivedMask{"received_state_mask"};
};

}  // namespace View
