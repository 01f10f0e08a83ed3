#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Delegate.hpp"

#include "game/model/rows/IChains.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A restaurant of the chain in a list, open or not.
class InfoShop : public UIFW::InfoBase<Model::IChains> {
 public:
  enum class State { Open, CanOpen, Locked };

  void Load(std::shared_ptr<Model::IChains> record) override;
  void Select(bool on);
  void ShowRedDot(bool on);
  /// The name of a restaurant that could be opened, in place of the chain's.
  void SetTitle(const std::string& title);
  /// In lists where none can be opened: what each asks for first, whether that is there or not. The format
  /// takes the name of the restaurant that must have risen.
  void ShowAsClosed(const std::string& format);

  State state = State::Locked;
  std::int32_t shopId = -1;  // -1: not open
  Engine::Delegate<void(InfoShop&)> onSelect;

 private:
  void OnClick();
  /// What opening it costs.
  std::string PriceText() const;
  std::int32_t LevelOf(std::int32_t chainsId) const;

  Bound<Engine::Button> btn_select{this, &InfoShop::OnClick, "btn_select"};
  Bound<> highlight{"dpkz_dtu_xz"}, pictureFrame{"dpkz_dtu_dt_bg"}, plus{"dpkz_dtu_d"}, lock{"dpkz_dtu_dmh"};
  Bound<Engine::Image> picture{"dpkz_dtu_dt"};
  Bound<Engine::Label> title{"Tex_shopTitle"}, level{"Tex_dpkz_wzd"}, wantedLevel{"Tex_lvlNumTips"},
      wantedHint{"Tex_lvlTips"};
  Bound<> redDot;
};

}  // namespace View
