#pragma once

namespace Engine {

/// Keeps a switch on to the end of a scope, whichever way that ends.
class During {
 public:
  explicit During(bool& what) : isOn(what) { isOn = true; }
  During(const During&) = delete;
  During& operator=(const During&) = delete;
  ~During() { isOn = false; }

 private:
  bool& isOn;
};

}  // namespace Engine
