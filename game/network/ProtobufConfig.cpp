#include "game/network/ProtobufConfig.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "schema/ProtocolNames.hpp"

namespace Network {

ProtobufConfig::ProtobufConfig() {
  HOTFIX(this);
  InitProtobufC2S();
  InitProtobufS2C();
}

void ProtobufConfig::InitProtobufC2S() {
  HOTFIX(this);
  protobufC2S.clear();
  for (const auto& [id, message] : requestNames) protobufC2S.emplace(id, message);
  AddProtobufC2S();
}

void ProtobufConfig::InitProtobufS2C() {
  HOTFIX(this);
  protobufS2C.clear();
  for (const auto& [id, message] : serverNames) protobufS2C.emplace(id, message);
  AddProtobufS2C();
}

void ProtobufConfig::AddProtobufC2S() { HOTFIX(this); }

void ProtobufConfig::AddProtobufS2C() { HOTFIX(this); }

}  // namespace Network
