/*
 * Declares a small family of types that differ in how they are held, passed and overridden. Dishes
 * are shared between a Menu, a Shelf and their callers, so a change made through one pointer is
 * seen through the others, while a Price is mostly copied. Menu builds on Course, whose static
 * count follows the objects alive, and mixes overloads, default arguments, properties, events and
 * private containers.
 */
#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/RecordText.hpp"
#include "engine/reflect/Any.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/reflect/OrNone.hpp"
#include "engine/reflect/Property.hpp"

/// Classes of all kinds that the game has, for the tests of scripts and JSON.
namespace Sample {

// Rare leaves a gap after Fine, so a value can't be taken for a position in the list.
enum class Quality { Plain, Fine, Rare = 10 };

struct Price {
  int gold = 0;
  int gems = 0;
};

/// Fixed once it is made.
struct Note {
  // Being const, this and value can only be given while the note is made; read may still change.
  const Engine::RecordText about;
  const Engine::Any value;
  int read = 0;
};

struct Dish {
  int id = 0;
  std::string name;
  Quality quality = Quality::Plain;
  Price price;
  std::vector<int> levels;
  std::map<std::string, int> stats;
};

/// Held by whoever uses it.
class Course : public std::enable_shared_from_this<Course> {
 public:
  explicit Course(int number);
  virtual ~Course();
  virtual std::string Describe() const;
  static int Alive();
  int number;

 private:
  static int alive;
};

/// Its instances have members of their own.
template <class T>
class Shelf {
 public:
  void Put(std::shared_ptr<T> thing) {
    HOTFIX(this, thing);
    things.push_back(thing);
  }
  std::shared_ptr<T> Last() const {
    HOTFIX_RETURN(std::shared_ptr<T>, this);
    // back() on an empty vector is undefined, so an empty shelf answers with null.
    return things.empty() ? nullptr : things.back();
  }
  virtual int Count(int bonus = 0) const {
    HOTFIX_RETURN(int, this, bonus);
    return static_cast<int>(things.size()) + bonus;
  }

 protected:
  std::vector<std::shared_ptr<T>> things;
};

class Larder : public Shelf<Dish> {
 public:
  Larder() { HOTFIX(this); }
  // Has no default for bonus: Count() compiles on a reference to the Shelf base and comes here
  // with 0, but doesn't compile on a Larder.
  int Count(int bonus) const override;
};

class Menu : public Course {
 public:
  explicit Menu(int pages);
  std::string Describe() const override;
  int Open(int page = 1, bool animated = true);
  bool Buy(std::shared_ptr<Dish> dish, int count = 1);
  int Total(const std::vector<std::shared_ptr<Dish>>& dishes) const;
  Price Sum(const Price& a, const Price& b);
  const std::string& Title() const;
  std::shared_ptr<Dish> Find(int id = 1) const;
  std::shared_ptr<Dish> Find(const std::string& name) const;
  // A text literal in C++ lands here, as pointer to bool ranks before the making of a std::string.
  // Pass a std::string to search by name.
  std::shared_ptr<Dish> Find(bool newest) const;
  Engine::OrNone<std::shared_ptr<Dish>> Cheapest(int from) const;
  Price* Fee() const;
  static Engine::Property<Menu&> Special();
  // Property<int> has to be int itself, since the definition returns a plain int.
  Engine::Property<int> Worth() const;
  void SetWorth(int gold);
  Engine::Property<int> Size() const;
  /// What is left of the sum when as much as possible was spent.
  bool Spend(int& sum) const;
  /// Both lists are for its work. One of them comes back.
  static std::vector<int>& Sorted(std::vector<int>& one, std::vector<int>& other);
  void OnOrder();
  void Each(const std::function<int(int)>& change);
  static int Tax(int price, float rate = 0.1f);
  std::vector<std::uint8_t> Pack(std::string_view text) const;
  std::string Unpack(std::vector<std::uint8_t> bytes) const;
  std::optional<int> Half(std::optional<int> number) const;
  Engine::Any Echo(Engine::Any value) const;
  /// Puts up to `count` prices into the list, from its beginning.
  int CopyPrices(std::vector<int>& to, int count) const;
  int Rate(const std::shared_ptr<Dish>& dish, const Engine::OrNone<std::shared_ptr<Dish>>& side,
           const Engine::OrNone<std::string>& remark) const;
  static std::string Read(const Note& note);

  // May be empty, so Buy tests it before the call.
  std::function<void(const std::string&)> onMessage;
  Engine::Event<int> onBuy;
  std::string title = "menu";

 private:
  void Restock(int count);
  struct Row {
    int id;
    float y;
  };
  std::vector<std::shared_ptr<Dish>> dishes;
  std::vector<Row> rows;
  std::map<int, Price> prices;
  Engine::OrderedMap<std::string, int> order;
  std::set<int> seen;
  std::unordered_map<int, std::string> names;
  std::array<int, 3> slots{};
  // Must stay above fees, which takes its address: members are initialised in the order of their
  // declaration. It is the owner, fees and Fee() only lend the pointer.
  std::unique_ptr<Price> fee = std::make_unique<Price>(Price{7, 1});
  std::vector<Price*> fees{fee.get()};
  Engine::Vec3 place;
  int money = 100;
  static int taxed;
};

}  // namespace Sample
