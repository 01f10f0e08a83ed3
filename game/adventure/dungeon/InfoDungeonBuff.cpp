#include "game/adventure/dungeon/InfoDungeonBuff.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/model/AttributionValueType.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/IDungeonBuff.hpp"

namespace View {

void InfoDungeonBuff::Wake() {
  HOTFIX(this);
  if (selectToggle) selectToggle->onChanged.Add({this, &InfoDungeonBuff::OnSelect});
}

void InfoDungeonBuff::Load(std::shared_ptr<Model::DungeonBuffData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& row = *data->staticData;
  if (icon) UIFW::UIHelps::SetIcon(*icon, row.icon);
  if (nameText) nameText->text = row.name;
  if (!description) return;
  constexpr auto plain = static_cast<std::int32_t>(Model::AttributionValueType::Value);
  const bool isPlain = data->buffAttribution && data->buffAttribution->attribution_type == plain;
  const auto amount = static_cast<float>(row.affect.size() > 1 ? row.affect[1] : 0);
  description->text =
      Engine::Format(row.desc, Engine::Format("<color=#FF3700>{0}</color>", isPlain ? amount : amount / 100));
}

void InfoDungeonBuff::RestInfo() {
  HOTFIX(this);
  selectCallBack = nullptr;
  SetToggleGroup(nullptr);
  if (selectToggle) selectToggle->SetOn(false);
  if (selectRoot) selectRoot->SetActive(false);
}

void InfoDungeonBuff::SetToggleGroup(const Engine::Ref<Engine::ToggleGroup>& group) {
  HOTFIX(this, group);
  if (selectToggle) selectToggle->group = group;
}

void InfoDungeonBuff::OnSelect(bool isShow) {
  HOTFIX(this, isShow);
  if (selectRoot) selectRoot->SetActive(isShow);
  if (isShow)
    selectCallBack();
  else
    selectOffCallBack();
}

}  // namespace View
