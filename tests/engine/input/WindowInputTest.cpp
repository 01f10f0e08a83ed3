#include <SDL2/SDL.h>

#include "engine/input/Input.hpp"

#include "tests/fixtures/Drawn.hpp"

namespace Engine {
namespace {

class WindowInputTest : public Drawn {
 protected:
  /// Places in parts of the window, from its upper left corner.
  void Finger(SDL_EventType type, SDL_FingerID id, float x = 0, float y = 0, SDL_TouchID device = 1) {
    SDL_Event event{};
    event.tfinger.touchId = device;
    event.tfinger.type = type;
    event.tfinger.fingerId = id;
    event.tfinger.x = x;
    event.tfinger.y = y;
    input.Take(event, window);
  }
  Input& input = Input::Current();
};

TEST_F(WindowInputTest, FingersAreCountedFromTheLowestFreeNumber) {
  Finger(SDL_FINGERUP, 70);  // its beginning was never told
  Finger(SDL_FINGERMOTION, 71);
  Finger(SDL_FINGERDOWN, 71, 0, 0, SDL_MOUSE_TOUCHID);
  Finger(SDL_FINGERDOWN, 72, 0.5f, 0.25f);
  Finger(SDL_FINGERDOWN, 73);
  scene.Step();
  EXPECT_TRUE(input.Primary().pressed);
  EXPECT_EQ(input.Primary().at, (Vec2{540, 1440}));
  EXPECT_EQ(input.Fingers(), (std::vector<int>{0, 1}));
  Finger(SDL_FINGERUP, 72);
  scene.Step();
  Finger(SDL_FINGERMOTION, 73, 1, 1);
  Finger(SDL_FINGERDOWN, 74);
  scene.Step();
  EXPECT_EQ(input.PointerOf(1).at, (Vec2{1080, 0}));
  EXPECT_TRUE(input.Primary().pressed);
}

}  // namespace
}  // namespace Engine
