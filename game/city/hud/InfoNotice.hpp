#pragma once
#include "game/city/hud/NoticeData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Label;
}

namespace View {

class InfoItem;

/// A notice with the item that it is about.
class InfoNotice : public UIFW::InfoBase<Model::NoticeData> {
 public:
  void Load(std::shared_ptr<Model::NoticeData> record) override;

 private:
  Bound<InfoItem> infoItem{Optional};
  Bound<Engine::Label> titleText{Optional}, contentText{Optional}, descriptionText{Optional};
};

}  // namespace View
