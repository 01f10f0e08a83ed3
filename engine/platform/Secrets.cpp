#include "engine/platform/Secrets.hpp"

#include <cstdlib>
#include <libsecret/secret.h>

#include "engine/core/Log.hpp"

namespace Engine {
namespace {

std::unique_ptr<Secrets> shared;

const SecretSchema schema = [] {
  SecretSchema s{};
  s.name = "game.restaurant.Account";
  s.attributes[0] = {"name", SECRET_SCHEMA_ATTRIBUTE_STRING};
  return s;
}();

template <class T>
using Handle = std::unique_ptr<T, decltype(&g_object_unref)>;

/// Takes a failure's text and frees it.
struct Failure {
  GError* error = nullptr;
  ~Failure() { g_clear_error(&error); }
  void Log(const char* what) const {
    if (error) Log::Warning(std::string(what) + ": " + error->message);
  }
};

/// The desktop's secret service.
class SessionSecrets final : public Secrets {
 public:
  std::optional<std::string> Read(const std::string& name) override {
    Failure failure;
    gchar* found =
        secret_password_lookup_sync(&schema, nullptr, &failure.error, "name", name.c_str(), nullptr);
    failure.Log("The saved password can't be read");
    if (!found) return {};
    std::string secret = found;
    secret_password_free(found);
    return secret;
  }
  void Write(const std::string& name, const std::string& secret) override {
    Failure failure;
    secret_password_store_sync(&schema, SECRET_COLLECTION_DEFAULT, "Restaurant", secret.c_str(), nullptr,
                               &failure.error, "name", name.c_str(), nullptr);
    failure.Log("The password can't be saved");
  }
  void Remove(const std::string& name) override {
    Failure failure;
    secret_password_clear_sync(&schema, nullptr, &failure.error, "name", name.c_str(), nullptr);
    failure.Log("The saved password can't be removed");
  }

  /// An open store only: a locked one would stop the game at a question of the desktop's.
  static bool IsOpen() {
    if (!std::getenv("DBUS_SESSION_BUS_ADDRESS")) return false;
    Failure failure;
    const Handle<SecretService> service(secret_service_get_sync(SECRET_SERVICE_NONE, nullptr, &failure.error),
                                        g_object_unref);
    if (!service) return false;
    const Handle<SecretCollection> collection(
        secret_collection_for_alias_sync(service.get(), SECRET_COLLECTION_DEFAULT, SECRET_COLLECTION_NONE,
                                         nullptr, &failure.error),
        g_object_unref);
    return collection && !secret_collection_get_locked(collection.get());
  }
};

}  // namespace

Secrets& Secrets::Shared() {
  if (shared) return *shared;
  if (SessionSecrets::IsOpen()) {
    shared = std::make_unique<SessionSecrets>();
  } else {
    Log::Info("This session has no open credential store: the password is remembered until the game ends.");
    shared = std::make_unique<MemorySecrets>();
  }
  return *shared;
}

void Secrets::Use(std::unique_ptr<Secrets> store) { shared = std::move(store); }

std::optional<std::string> MemorySecrets::Read(const std::string& name) {
  const auto found = all.find(name);
  if (found == all.end()) return {};
  return found->second;
}

}  // namespace Engine
