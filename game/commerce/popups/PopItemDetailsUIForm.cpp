#include "game/commerce/popups/PopItemDetailsUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace View {

void PopItemDetailsUIForm::AssiItemDetails(const std::shared_ptr<Model::IItem>& item) { HOTFIX(this, item); }

}  // namespace View
