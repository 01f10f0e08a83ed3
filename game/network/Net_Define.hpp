#pragma once
#include <memory>

#include "game/model/NetEnv.hpp"

#include "schema/ProtocolIds.hpp"

namespace Network {

/// The messages' ids by name, and the server that this build plays on.
class Net_Define : public ProtocolIds {
 public:
  static inline std::shared_ptr<Model::NetEnv> netEnv;  // None until the loading scene has read it
};

}  // namespace Network
