#pragma once

namespace Model {

/// What stands and happens in one restaurant on the map. A stand-in until its feature is built: it only has
/// its name.
struct ShopData {};

}  // namespace Model
