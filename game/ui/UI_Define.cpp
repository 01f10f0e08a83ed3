/*
 * Gives the shared static state its one definition; it starts out empty, and UIMaskMgr::Wake, for
 * one, fills in goMaskRever.
 */
#include "game/ui/UI_Define.hpp"

namespace UIFW {

std::vector<std::string> UI_Define::lisOpenedUIForm;
bool UI_Define::isJumping;
Engine::Ref<Engine::Camera> UI_Define::UICamera;
Engine::Ref<Engine::Node> UI_Define::AI_Node;
Engine::Ref<Engine::Node> UI_Define::AI_DialogueRoot;
Engine::Ref<Engine::Node> UI_Define::AI_ItemRoot;
Engine::Ref<Engine::Node> UI_Define::goMaskRever;
std::shared_ptr<Model::ILanguage> UI_Define::sys_language;

}  // namespace UIFW
