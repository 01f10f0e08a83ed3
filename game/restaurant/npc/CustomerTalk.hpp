#pragma once
#include <cstdint>

namespace Model {

/// The occasions on which a customer says something: the rows of ICustomer::status_result.
enum class CustomerTalk : std::int32_t {
  EnterRoom,
  Meal,
  ExitRoom,
  SolicitSuccess,
  SolicitFail,
  ReadyEnterRoom,
  FullCustomer,
  Patrol,
  Leave,
  Fever,
};

}  // namespace Model
