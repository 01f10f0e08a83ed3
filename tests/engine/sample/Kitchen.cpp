/*
 * Gives the sample classes bodies so small that each result can be worked out by hand. The
 * constructor of Menu fills its lists through Restock, so searching, adding up and buying start
 * with two dishes priced 10 and 20 and with 500 gold. The HOTFIX lines stand at the head of the
 * bodies and are handed the object, where there is one, and the arguments.
 */
#include "tests/engine/sample/Kitchen.hpp"

#include <algorithm>

namespace Sample {

// Up in the constructor and down in the destructor; a Menu counts too, as its base is a Course.
int Course::alive = 0;
int Menu::taxed = 0;

Course::Course(int n) : number(n) {
  ++alive;
  HOTFIX(this, n);
}
Course::~Course() { --alive; }
std::string Course::Describe() const {
  HOTFIX_RETURN(std::string, this);
  return "course";
}
int Course::Alive() {
  HOTFIX_RETURN(int);
  return alive;
}

int Larder::Count(int bonus) const {
  HOTFIX_RETURN(int, this, bonus);
  // Named with its class, the call skips virtual dispatch, without which it would call itself. One
  // dish and a bonus of 5 give 106.
  return 100 + Shelf::Count(bonus);
}

Menu::Menu(int pages) : Course(pages) {
  HOTFIX(this, pages);
  money = 500;
  Restock(2);
}
std::string Menu::Describe() const {
  HOTFIX_RETURN(std::string, this);
  return "menu of " + std::to_string(number);
}
int Menu::Open(int page, bool animated) {
  HOTFIX_RETURN(int, this, page, animated);
  // Open(3, true) adds 10 + 3, then 2 and 1 without the 10, which makes 16.
  return page <= 0 ? 0 : (animated ? 10 : 0) + page + Open(page - 1, false);
}
bool Menu::Buy(std::shared_ptr<Dish> dish, int count) {
  HOTFIX_RETURN(bool, this, dish, count);
  if (!dish || dish->price.gold * count > money) return false;
  // Taken before the listeners are told, so they find the money that is left: three of dish 2 turn
  // 500 into 440.
  money -= dish->price.gold * count;
  onBuy(dish->id);
  if (onMessage) onMessage("bought " + dish->name);
  return true;
}
int Menu::Total(const std::vector<std::shared_ptr<Dish>>& list) const {
  HOTFIX_RETURN(int, this, list);
  int sum = 0;
  for (auto& dish : list) sum += dish->price.gold;
  return sum;
}
Price Menu::Sum(const Price& a, const Price& b) {
  HOTFIX_RETURN(Price, this, a, b);
  return {a.gold + b.gold, a.gems + b.gems};
}
const std::string& Menu::Title() const {
  HOTFIX_RETURN(const std::string&, this);
  return title;
}
std::shared_ptr<Dish> Menu::Find(int id) const {
  HOTFIX_RETURN(std::shared_ptr<Dish>, this, id);
  for (auto& dish : dishes)
    if (dish->id == id) return dish;
  return nullptr;
}
std::shared_ptr<Dish> Menu::Find(const std::string& name) const {
  HOTFIX_RETURN(std::shared_ptr<Dish>, this, name);
  for (auto& dish : dishes)
    if (dish->name == name) return dish;
  return nullptr;
}
std::shared_ptr<Dish> Menu::Find(bool newest) const {
  HOTFIX_RETURN(std::shared_ptr<Dish>, this, newest);
  // Needs at least one dish, which Restock in the constructor sees to.
  return newest ? dishes.back() : dishes.front();
}
Engine::OrNone<std::shared_ptr<Dish>> Menu::Cheapest(int from) const {
  HOTFIX_RETURN(std::shared_ptr<Dish>, this, from);
  // The first fit is the cheapest only because Restock lets prices rise with the id: from 11 gives
  // dish 2, from 21 nothing.
  for (auto& dish : dishes)
    if (dish->price.gold >= from) return dish;
  return nullptr;
}
Price* Menu::Fee() const {
  HOTFIX_RETURN(Price*, this);
  return fee.get();
}
Menu& Menu::Special() {
  HOTFIX_RETURN(Menu&);
  // Made on the first call and owned by a shared_ptr, since shared_from_this works only on such
  // objects. It then stays in the count of the living courses.
  static const auto special = std::make_shared<Menu>(99);
  return *special;
}
int Menu::Worth() const {
  HOTFIX_RETURN(int, this);
  return money + 1;
}
void Menu::SetWorth(int gold) {
  HOTFIX(this, gold);
  // Worth adds the one again, so what was set is what is read back.
  money = gold - 1;
}
int Menu::Size() const {
  HOTFIX_RETURN(int, this);
  return static_cast<int>(dishes.size());
}
bool Menu::Spend(int& sum) const {
  HOTFIX_RETURN(bool, this, sum);
  for (auto& dish : dishes) {
    // Stops at the first dish that is too dear but keeps what was taken so far: 35 ends as 5 and
    // true, 25 as 15 and false.
    if (sum < dish->price.gold) return false;
    sum -= dish->price.gold;
  }
  return true;
}
std::vector<int>& Menu::Sorted(std::vector<int>& one, std::vector<int>& other) {
  HOTFIX_RETURN(std::vector<int>&, one, other);
  other = one;
  // The two lists must be different ones, or this would empty the result.
  one.clear();
  std::ranges::sort(other);
  return other;
}
void Menu::OnOrder() {
  HOTFIX(this);
  ++number;
}
void Menu::Each(const std::function<int(int)>& change) {
  HOTFIX(this, change);
  // Only the dishes change; rows and prices keep the old ids.
  for (auto& dish : dishes) dish->id = change(dish->id);
}
int Menu::Tax(int price, float rate) {
  HOTFIX_RETURN(int, price, rate);
  taxed += price;
  // Cuts off the fraction: 25 at a rate of 0.1 gives 2.
  return static_cast<int>(static_cast<float>(price) * rate);
}
std::vector<std::uint8_t> Menu::Pack(std::string_view text) const {
  HOTFIX_RETURN(std::vector<std::uint8_t>, this, text);
  return {text.begin(), text.end()};
}
std::string Menu::Unpack(std::vector<std::uint8_t> bytes) const {
  HOTFIX_RETURN(std::string, this, bytes);
  return {bytes.begin(), bytes.end()};
}
std::optional<int> Menu::Half(std::optional<int> number) const {
  HOTFIX_RETURN(std::optional<int>, this, number);
  if (!number || *number % 2) return {};
  return *number / 2;
}
Engine::Any Menu::Echo(Engine::Any value) const {
  HOTFIX_RETURN(Engine::Any, this, value);
  return value;
}
int Menu::CopyPrices(std::vector<int>& to, int count) const {
  HOTFIX_RETURN(int, this, to, count);
  // The list is never grown: a count of 9 with room for 5 and two dishes writes 2 prices.
  count = std::min(count, static_cast<int>(std::min(to.size(), dishes.size())));
  for (int i = 0; i < count; ++i)
    to[static_cast<std::size_t>(i)] = dishes[static_cast<std::size_t>(i)]->price.gold;
  return count;
}
int Menu::Rate(const std::shared_ptr<Dish>& dish, const Engine::OrNone<std::shared_ptr<Dish>>& side,
               const Engine::OrNone<std::string>& remark) const {
  HOTFIX_RETURN(int, this, dish, side, remark);
  return dish->id + (side ? side->id : 0) + static_cast<int>(remark.size());
}
std::string Menu::Read(const Note& note) {
  HOTFIX_RETURN(std::string, note);
  return note.about + ":" + note.value.As<std::string>();
}
void Menu::Restock(int count) {
  HOTFIX(this, count);
  for (int i = 0; i < count; ++i) {
    auto dish = std::make_shared<Dish>();
    // Goes on from the dishes there are, so after 1 and 2 come 3 and 4, priced 30 and 40.
    dish->id = static_cast<int>(dishes.size()) + 1;
    dish->name = "dish" + std::to_string(dish->id);
    dish->price.gold = 10 * dish->id;
    dishes.push_back(dish);
    rows.push_back({dish->id, static_cast<float>(i)});
    prices[dish->id] = dish->price;
  }
}

}  // namespace Sample
