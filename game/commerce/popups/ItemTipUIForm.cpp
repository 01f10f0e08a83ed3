#include "game/commerce/popups/ItemTipUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace View {

void ItemTipUIForm::Tip(const std::shared_ptr<Model::ItemData>& item) { HOTFIX(this, item); }

}  // namespace View
