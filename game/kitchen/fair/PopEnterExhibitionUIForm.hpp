#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/kitchen/fair/FairShowUIForm.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IMisc_conf;
}

namespace View {

/// The fair itself: people cross its stage, which one sees through a window, while the takings grow.
class PopEnterExhibitionUIForm : public FairShowUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  // The stage.
  void IniEnterExhibitionPanel();
  void BuildStage();
  Engine::Ref<Engine::Node> AddLayer(const char* picture, std::int32_t order);
  Engine::Routine GeneraHeroInLeft();
  Engine::Routine GeneraHeroInRight();
  void GeneraCustomer(std::int32_t generaPos);
  void ClearExhibitionCache();

  // The takings.
  void GeneraRandomLis();
  Engine::Routine UpdateTreeView();
  Engine::Routine UpdateTreeBar(Engine::Ref<Engine::Node> bar, float barHeight, std::int64_t goldNum,
                                std::int64_t expNum, std::int64_t goldSum, std::int64_t expSum);
  void ShowTakings(std::int64_t gold, std::int64_t exp);

  std::vector<std::int32_t> _lisRandomNum;  // how busy each hour is
  std::int32_t _randomSum = 0, _goldDataMax = 0;
  std::int64_t _goldAccu = 0, _expAccu = 0;
  std::size_t _generaCusIndex = 0;
  Control::WorldWindow world;
  Engine::Ref<Engine::Node> stage;
  UIFW::RowList<> bars{bluBar, empty_FluctuationChart};
  std::shared_ptr<Model::IMisc_conf> customer_list;

  Bound<> chatModule, empty_chatDispaly, bluBar, empty_FluctuationChart;
  Bound<Engine::Label> tex_DataNum, tex_goldNum, tex_expNum;
  Bound<Engine::Image> img_gold, img_exp;
};

}  // namespace View
