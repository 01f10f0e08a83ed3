#include "game/social/family/InfoChild.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Global::SysHelper;
using Model::Player;

namespace {

void Show(const Engine::Ref<Engine::Node>& node, bool isOn) {
  if (node) node->SetActive(isOn);
}

void Write(const Engine::Ref<Engine::Label>& label, const std::string& text) {
  if (label) label->text = text;
}

}  // namespace

void InfoChild::Wake() {
  HOTFIX(this);
  if (setNameRoot)
    Write(TryGetComponent<Engine::Label>(*setNameRoot, "Text"), SysHelper::GetLanguage()->language1803);
}

void InfoChild::Load(std::shared_ptr<Model::ChildData> record) {
  HOTFIX(this, record);
  ResetInfo();
  InfoBase::Load(std::move(record));
  const Model::IChild& child = *data->staticData;
  if (icon) {
    UIFW::UIHelps::SetIcon(*icon, child.icon);
    icon->GetNode().SetActive(true);
  }
  const auto picture = [](const std::string& name) {
    return AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, name, false, nullptr);
  };
  if (image) image->picture = picture(child.pic_1);
  if (grownImage) grownImage->picture = picture(child.pic_2);
  const auto texts = SysHelper::GetLanguage();
  Write(childName, data->name);
  Write(raceName, child.race_name);
  Show(setNameRoot, data->state == Model::ChildState::NoName);
  Show(lockRoot, false);
  Show(emptyRoot, false);
  const auto kind =
      child.base_attribute.empty() ? nullptr : Model::Row<Model::IAttribution>(child.base_attribute[0]);
  Write(attributeName,
        Engine::Format("{0}:<color=#D2513D>{1}</color>", kind ? kind->name : std::string(), data->attribute));
  const auto& quality = data->quality;
  Write(qualityName, quality ? quality->name : std::string());
  if (quality && qualityName) qualityName->outlineColor = UIFW::UIHelps::HexToColor(quality->ui);
  Write(userName, Engine::Format(texts->language1839, data->userName));
  Write(globalMarryText, data->appointPid != 0 ? texts->language1835 : texts->language1834);
  if (data->globalMarrytime > 0) StartTickGlobalMarryTime();
  UpdateGlobalMarryTime();
}

void InfoChild::ResetInfo() {
  HOTFIX(this);
  BindFields();
  data = nullptr;
  clickCallBack = clickMarryCallBack = clickCancelMarryCallBack = {};
  if (icon) icon->GetNode().SetActive(false);
  Write(childName, {});
}

void InfoChild::SetEmpty() {
  HOTFIX(this);
  Show(setNameRoot, false);
  Show(emptyRoot, true);
  Show(lockRoot, false);
}

void InfoChild::SetLock(bool isLock) {
  HOTFIX(this, isLock);
  Show(lockRoot, isLock);
  Show(setNameRoot, !isLock);
  Show(emptyRoot, !isLock);
}

void InfoChild::Select(bool isOn) {
  HOTFIX(this, isOn);
  Show(selected, isOn);
}

void InfoChild::UpdateRedDot(bool isOn) {
  HOTFIX(this, isOn);
  Show(redDot, isOn);
}

// Taps.

void InfoChild::OnClick() {
  HOTFIX(this);
  if (clickCallBack) clickCallBack();
}

void InfoChild::OnClickMarry() {
  HOTFIX(this);
  if (clickMarryCallBack) clickMarryCallBack();
}

void InfoChild::OnClickCancelMarry() {
  HOTFIX(this);
  if (clickCancelMarryCallBack) clickCancelMarryCallBack();
}

void InfoChild::OnClickLock() {
  HOTFIX(this);
  if (clickLockCallback) clickLockCallback();
}

// The time left to find somebody.

std::int32_t InfoChild::SaleTime() {
  HOTFIX_RETURN(std::int32_t, this);
  if (!childSaleTime) childSaleTime = SysHelper::Get_Misc_conf_Data("child_sale_time");
  return Model::ValueOf(childSaleTime);
}

bool InfoChild::CheckGlobalMarryTime() {
  HOTFIX_RETURN(bool, this);
  return data->globalMarrytime + SaleTime() < Player().Timestamp();
}

void InfoChild::UpdateGlobalMarryTime() {
  HOTFIX(this);
  const auto since = data->globalMarrytime;
  if (since > 0)
    Write(globalMarryTimeText,
          UIFW::UIHelps::TimeFormatConvert(std::max(since + SaleTime() - Player().Timestamp(), 0),
                                           "{0:D2}:{1:D2}:{2:D2}"));
  Show(globalMarryRoot, since > 0);
  if (marryBtn) marryBtn->GetNode().SetActive(since < 1);
}

void InfoChild::StartTickGlobalMarryTime() {
  HOTFIX(this);
  if (!tickCoroutine.IsRunning()) tickCoroutine = StartRoutine(TickGlobalMarryTime());
}

void InfoChild::StopTickGlobalMarryTime() {
  HOTFIX(this);
  tickCoroutine.Stop();
}

Engine::Routine InfoChild::TickGlobalMarryTime() {
  HOTFIX_TASK(this);
  while (true) {
    co_await Engine::RealSeconds(1);
    if (!data) co_return;
    UpdateGlobalMarryTime();
    if (!CheckGlobalMarryTime()) continue;
    data->globalMarrytime = 0;
    UpdateGlobalMarryTime();
    co_return;
  }
}

void InfoChild::Hidden() {
  HOTFIX(this);
  StopTickGlobalMarryTime();
}

}  // namespace View
