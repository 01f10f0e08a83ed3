#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/model/HeadData.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/ObjectPool.hpp"

namespace View {

class InfoHead;

/// The choice of the player's portrait.
class SetPortraitUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Start() override;
  void Destroyed() override;

 private:
  void UpdateUI();
  void ClearCells();
  Engine::Ref<InfoHead> AddCell(const std::shared_ptr<Model::HeadData>& head);
  Model::HeadState GetHeadState(const Model::IHead& row) const;

  void OnClickConfirm();
  void SendSetPortrait(const std::string& icon);
  void OnMsgSetPortrait(const std::string& message);
  void OnClickExit();

  Engine::Ref<Engine::Node> defaultRoot, root;
  UIFW::ObjectPool pool;
  Engine::Ref<InfoHead> currentHead;
  std::vector<Engine::Ref<InfoHead>> infoHeads;  // on show, in the order of their rows
  std::vector<std::shared_ptr<Model::HeadData>> headDatas;
  std::shared_ptr<Model::HeadData> selectData;  // sent last
  bool _isCache = false;
};

}  // namespace View
