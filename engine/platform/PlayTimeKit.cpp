#include "engine/platform/PlayTimeKit.hpp"

namespace Engine {
namespace {

/// A stand-in for machines without a kit: everybody may play and pay.
class OpenKit final : public PlayTimeKit {
 public:
  void Init(const Settings&, Delegate<void(int)> handler) override { onResult = std::move(handler); }
  void StartUp(const std::string&) override { onResult(500); }
  void Logout() override { onResult(1000); }
  void EnterGame() override {}
  void LeaveGame() override {}
  void CheckPayLimit(int, Delegate<void(int)> answer) override { answer(1); }
  void SubmitPayResult(int, Delegate<void(bool)> answer) override { answer(true); }

 private:
  Delegate<void(int)> onResult;
};

std::unique_ptr<PlayTimeKit>& Current() {
  static std::unique_ptr<PlayTimeKit> kit = std::make_unique<OpenKit>();
  return kit;
}

}  // namespace

PlayTimeKit& PlayTimeKit::Shared() { return *Current(); }
void PlayTimeKit::Use(std::unique_ptr<PlayTimeKit> kit) { Current() = std::move(kit); }

}  // namespace Engine
