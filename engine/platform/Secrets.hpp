#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>

namespace Engine {

/// The protected store for the player's password. Its content never reaches a plain file or a log.
class Secrets {
 public:
  /// The session's credential store; without one, a store that forgets when the process ends.
  static Secrets& Shared();
  /// Sets another implementation, for tests.
  static void Use(std::unique_ptr<Secrets> store);

  virtual ~Secrets() = default;
  virtual std::optional<std::string> Read(const std::string& name) = 0;
  virtual void Write(const std::string& name, const std::string& secret) = 0;
  virtual void Remove(const std::string& name) = 0;
};

/// Keeps secrets for as long as it lives.
class MemorySecrets final : public Secrets {
 public:
  std::optional<std::string> Read(const std::string& name) override;
  void Write(const std::string& name, const std::string& secret) override { all[name] = secret; }
  void Remove(const std::string& name) override { all.erase(name); }
  const std::map<std::string, std::string>& All() const { return all; }

 private:
  std::map<std::string, std::string> all;
};

}  // namespace Engine
