#pragma once
// The socket library chooses how it allocates by what was included before it. So all files include it here,
// after a standard header: else one would free what another allocated in a different way.
#include <array>
#include <asio.hpp>
