#pragma once
#include <string>
#include <vector>

#include "engine/core/OrderedMap.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/SingleABLoader.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace UIFW {

/// Owns all forms: loads each when it is first asked for, keeps it, and shows and hides it as its UIType
/// says.
class UIManager {
 public:
  static UIManager& GetInstance();

  /// Opens a form. A redirection forgets the stack of pop-ups and hides everything else.
  void ShowUIForm_(const std::string& uiFormName, bool isRedirection = false);
  void CloseUIForms(const std::string& uiFormName);
  /// A form that was opened before, or none. Never loads one.
  Engine::Ref<BaseUIForm> GetBaseUIForm(const std::string& uiFormName) const;
  template <class T>
  Engine::Ref<T> GetForm(const std::string& uiFormName) const {
    return dynamic_cast<T*>(GetBaseUIForm(uiFormName).Get());
  }
  /// Destroys every form, without what it would still do when it closes, and opens none meanwhile. The list
  /// of open names is the caller's.
  void ResetManager();
  bool IsResetting() const;

 private:
  /// Where a form comes from, as its entry in the form table says.
  struct ABPara {
    std::string assetBundleName;
    std::string assetName;
    std::string scriptName;  // the component to add; empty when the layout brings it
  };
  using Forms = Engine::OrderedMap<std::string, Engine::Ref<BaseUIForm>>;

  UIManager();
  ABPara FindPath(const std::string& uiFormName) const;
  /// The layout in which all forms hang. False while its bundle is on its way.
  bool InitRootCanvas(const AssetBundleFW::DelLoadComplete& tryAgain);
  Engine::Ref<BaseUIForm> LoadFormsToAllUIFormsCatch(const std::string& uiFormName, bool isRedirection);
  Engine::Ref<BaseUIForm> LoadUIForm(const std::string& uiFormName, bool isRedirection);
  static void AddScript(Engine::Node& instance, const std::string& scriptName);
  Engine::Ref<Engine::Node> ParentOf(const BaseUIForm& form) const;

  void LoadUIToCurrentCache(BaseUIForm& form);
  void PushUIFormToStack(BaseUIForm& form);
  void EnterUIFormAndHideOther(BaseUIForm& form);
  void ExitUIForms(BaseUIForm& form);
  void ExitUIFormsAndDisplayOther(BaseUIForm& form);
  /// From the back to the front, without those that lie behind one that hides the others.
  std::vector<Engine::Ref<BaseUIForm>> VisibleForms() const;

  Engine::OrderedMap<std::string, std::string> _dicFormsPaths;
  Forms _dicAllUIForms;
  std::vector<Engine::Ref<BaseUIForm>> _lisCurrShowUIForms;   // all that are open, the one in front last
  std::vector<Engine::Ref<BaseUIForm>> _stackCurrPopUIForms;  // the top last
  bool isResetting = false;
  Engine::Ref<Engine::Node> _traCanvasTransfrom, _traNormal, _traFixed, _traPopUp;
};

}  // namespace UIFW
