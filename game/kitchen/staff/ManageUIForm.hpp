#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"

#include "game/kitchen/staff/InfoStaffPost.hpp"
#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct CardShopJob;
struct IRole_grow;
}  // namespace Model
namespace Network {
enum class C2S_SetStaff_StaffType : std::int32_t;
}

namespace View {

/// Who works where in the restaurant on screen. One button fills all free places.
class ManageUIForm : public UIFW::BaseUIForm {
 public:
  static Network::C2S_SetStaff_StaffType ConvertNumToPBStaffType(std::int32_t post);
  /// -1 for what is no post.
  static std::int32_t ConvertPBStaffTypeToNum(Network::C2S_SetStaff_StaffType type);
  /// The restaurant's row of the next level; none at the highest.
  static Engine::OrNone<std::shared_ptr<Model::IRole_grow>> NextGrowth(const Model::IRole_grow& growth);

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  using Plan = Model::IdMap<std::vector<std::int32_t>>;

  void IniUIForm();
  void InstantiationModule(const Model::IRole_grow& role_Grow, const Model::IRole_grow& nextRole_Grow);
  void AddPost(std::int32_t post, std::int32_t unlocked, std::int32_t all);
  void OnSelectSlot(InfoStaffSlot& slot);
  void CardBtnFunction(std::int32_t postType, bool postUnlock);
  void OpenPopManageUIForm(const std::string& delID);

  // All free places at once: post by post, each after the server's word on the one before.
  void OnClickOnekeySetStaff();
  /// Says why there is nothing to do.
  void ShowOneKeyNote(const Model::IRole_grow& growth);
  static Plan MakePlan(const Model::IRole_grow& growth);
  void AutoSetStaff();
  void SendMsgSetStaff(std::int32_t type, const std::vector<std::int32_t>& cardList);
  void OnMsgSetStaff(const std::string& json);
  void OnMsgSetStaffSucc();

  UIFW::RowList<InfoStaffPost> _lisModule{manageModule, empty_DetailContents};
  bool isPostChosen = false;  // and its page opens with the partners' values for it
  Plan autoStaffMap;          // for the restaurant on screen: each post's partners, old and new

  Bound<> manageModule, empty_DetailContents{"Empty_DetailContents"}, blockInput;
  Bound<Engine::Label> oneKeyNote;
  Bound<Engine::Button> oneKeySetStaffBtn{this, &ManageUIForm::OnClickOnekeySetStaff};
};

}  // namespace View
