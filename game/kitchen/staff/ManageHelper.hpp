#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Delegate.hpp"

#include "game/model/IdMap.hpp"

namespace Model {
struct CardShopJob;
}

namespace Control {

/// Who works where. Posts: 0 promoter, 2 cook, 3 waiter, 4 shop owner.
class ManageHelper {
 public:
  /// The post of every partner at work; 99 for those in a building.
  static Model::IdMap<std::int32_t> GetCardWorkMap();
  /// Whether a post of a restaurant has a free place, and somebody is idle.
  static bool CheckSetCardInEmptyPos(std::int32_t shopId, std::int32_t type);
  static bool CheckAnySetCardInEmptyPos(std::int32_t shopId);

  /// What somebody with this value brings at a post, in a sentence; empty for what is no post.
  static std::string DescribeWork(std::int32_t post, std::int32_t value);

  // Who suits a post best: negative when `a` does. Of equals it is the one with the smaller id.

  using Comparer = Engine::Delegate<std::int32_t(const Model::CardShopJob&, const Model::CardShopJob&)>;
  /// None for what is no post.
  static Comparer GetSortComparer(std::int32_t type);
  static std::int32_t CardExtendComparer(const Model::CardShopJob& a, const Model::CardShopJob& b);
  static std::int32_t CardCookComparer(const Model::CardShopJob& a, const Model::CardShopJob& b);
  static std::int32_t CardWaiterComparer(const Model::CardShopJob& a, const Model::CardShopJob& b);
  static std::int32_t CardShopownerComparer(const Model::CardShopJob& a, const Model::CardShopJob& b);
};

}  // namespace Control
