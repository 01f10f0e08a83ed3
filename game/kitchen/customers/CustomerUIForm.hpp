#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/model/rows/ICustomer.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A kind of guest in the book of regulars.
class InfoCustomer : public UIFW::InfoBase<Model::ICustomer> {
 public:
  void Load(std::shared_ptr<Model::ICustomer> record) override;

 private:
  void Q_CustomerDetails();

  bool isOwned = false;
  Bound<Engine::Button> tap{this, &InfoCustomer::Q_CustomerDetails, "Img_Q_Cus"};
  Bound<Engine::Image> picture{"Img_Q_Cus/Picture"};
  Bound<Engine::Label> nameText{"Tex_Q_CusName"};
  Bound<> mask{"Q_Mask"}, redDot;
};

/// The book of regulars: those who come already first, then all others.
class CustomerUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void UpdatePage(const std::string& key);
  void IniUIForm();

  Bound<Engine::Button> blackMask{this, &CustomerUIForm::OnClickExit};
  Bound<> q_CusModule, contents{"Empty_DetailContents"};
  UIFW::RowList<InfoCustomer> lisModule{q_CusModule, contents};
};

}  // namespace View
