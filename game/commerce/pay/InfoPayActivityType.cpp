#include "game/commerce/pay/InfoPayActivityType.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Toggle.hpp"

namespace View {

void InfoPayActivityType::Load(std::shared_ptr<Model::IPayActivityType> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  pageName->text = data->name;
  UIFW::UIHelps::SetIcon(*icon, data->icon);
}

}  // namespace View
