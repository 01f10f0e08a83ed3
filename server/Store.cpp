/*
 * Serves a package's files over HTTP from a thread of its own, and lets its owner swap or spoil
 * them while it runs. Address signs a path and its expiry with a key drawn at random for each
 * store; Serve works out that signature again, looks the file up in the current offer and streams
 * it with the fault set for it. Publishing starts from the first offer, which stays as it was, and
 * replaces the current one. The mutex guards offer, faults, stalled and closing, which the HTTP
 * workers share with the owner.
 */
#include "server/Store.hpp"

#include <algorithm>
#include <fmt/format.h>
#include <httplib.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <stdexcept>

#include "engine/core/Digest.hpp"
#include "engine/core/Files.hpp"
#include "engine/core/Log.hpp"

#include "server/Passwords.hpp"

namespace Server {
namespace {

constexpr std::string_view platform = "/Android/";
constexpr std::string_view listName = "VerifyFile.txt";
constexpr int secondsValid = 600;
constexpr int downloadsAtOnce = 32;

// The keys are paths below the Android folder with forward slashes, so that they equal what FileOf
// cuts out of an address. A package that lacks this folder makes the iterator throw.
std::map<std::string, Store::Path, std::less<>> FilesOf(const Store::Path& package) {
  std::map<std::string, Store::Path, std::less<>> files;
  if (package.empty()) return files;
  const Store::Path folder = package / "Android";
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (entry.is_regular_file())
      files[entry.path().lexically_relative(folder).generic_string()] = entry.path();
  }
  return files;
}

/// The file's path below the platform's folder; none when the object's name isn't made like one.
std::optional<std::string> FileOf(std::string_view object) {
  const auto plain = [](unsigned char c) {
    return std::isalnum(c) || c == '.' || c == '_' || c == '-' || c == '/';
  };
  // This stays on the slash behind the channel, because the platform's text begins with one too:
  // "a/Android/b/c.ab" has it at 1 and gives "b/c.ab".
  const std::size_t channelEnd = object.find('/');
  if (channelEnd == 0 || channelEnd == std::string_view::npos || !std::ranges::all_of(object, plain) ||
      !object.substr(channelEnd).starts_with(platform)) {
    return std::nullopt;
  }
  return std::string(object.substr(channelEnd + platform.size()));
}

/// The list's entry of that file, made when it has none.
rapidjson::Value& EntryOf(rapidjson::Document& list, const std::string& file) {
  // The result points into this array, and adding an entry may move the array's memory, so a
  // reference holds only until the next call.
  auto& entries = list["files"];
  for (auto& entry : entries.GetArray()) {
    if (file == entry["file"].GetString()) return entry;
  }
  auto& memory = list.GetAllocator();
  rapidjson::Value entry(rapidjson::kObjectType);
  entry.AddMember("file", rapidjson::Value(file.c_str(), memory), memory);
  entry.AddMember("md5", "", memory).AddMember("fileLength", 0, memory).AddMember("url", "", memory);
  entries.PushBack(entry, memory);
  return entries[entries.Size() - 1];
}

}  // namespace

Store::Store(const Path& package, int wanted, const Time& time)
    : time(time),
      key(RandomBytes(32)),
      first{FilesOf(package), ""},
      offer(first),
      http(std::make_unique<httplib::Server>()) {
  // A stalled download blocks its worker, so there must be enough of them for others to go on. The
  // library takes ownership of the raw pointer.
  http->new_task_queue = [] { return std::make_unique<httplib::ThreadPool>(downloadsAtOnce).release(); };
  // The connection ends after one request, so an idle client doesn't keep a worker.
  http->set_keep_alive_max_count(1);
  http->set_keep_alive_timeout(1);
  http->Get(".*", [this](const auto& request, auto& response) { Serve(request, response); });
  // Binding comes before the thread starts, so that the port is known, or the failure thrown,
  // while the constructor still runs.
  port = wanted == 0                               ? http->bind_to_any_port("127.0.0.1")
         : http->bind_to_port("127.0.0.1", wanted) ? wanted
                                                   : -1;
  if (port <= 0) throw std::runtime_error(fmt::format("the store can't have port {}", wanted));
  thread = std::thread([this] { http->listen_after_bind(); });
  // Stopping it has no effect before it runs.
  while (!http->is_running()) std::this_thread::yield();
}

Store::~Store() {
  {
    // Stalled downloads must be woken before the join, which waits for the workers they block.
    // Setting the flag under the mutex keeps a worker from missing it between its check and its
    // sleep.
    const std::lock_guard lock(mutex);
    closing = true;
  }
  faultsChanged.notify_all();
  http->stop();
  thread.join();
}

std::optional<std::string> Store::Address(std::string_view object) const {
  const auto file = FileOf(object);
  if (!file || !Has(*file)) return std::nullopt;
  // The fraction of the clock is dropped: at 1000.7 the address holds until 1600.
  const std::string expires = std::to_string(static_cast<std::int64_t>(time.Now()) + secondsValid);
  const std::string path = fmt::format("/{}", object);
  return fmt::format("http://127.0.0.1:{}{}?expires={}&signature={}", port, path, expires,
                     Sign(path, expires));
}

std::string Store::Sign(std::string_view path, std::string_view expires) const {
  // Both parts are signed, so an address with another file or a later expiry needs another
  // signature. The path has its leading slash here, as it has in the request.
  const std::string text = fmt::format("{}\n{}", path, expires);
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  if (!HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()),
            reinterpret_cast<const unsigned char*>(text.data()), text.size(), digest, &size)) {
    throw std::runtime_error("no signature");
  }
  return Hex({reinterpret_cast<const char*>(digest), size});
}

void Store::Publish(const Path& package) {
  // The folder is walked before the lock is taken, so downloads don't wait for the disk.
  auto files = FilesOf(package);
  const std::lock_guard lock(mutex);
  offer = first;
  for (auto& [file, path] : files) offer.files[file] = path;
}

void Store::Publish(const std::map<std::string, Path>& files, const std::string& version) {
  // The new list is made from the first version's, whatever was published since. Files that aren't
  // named keep their entries.
  const auto found = first.files.find(listName);
  const std::string text = found == first.files.end() ? "" : Engine::Files::Read(found->second).value_or("");
  rapidjson::Document list;
  if (list.Parse(text.c_str()).HasParseError() || !list.IsObject() || !list.HasMember("files"))
    throw std::runtime_error("there is no file list to change");
  auto& memory = list.GetAllocator();
  // The offer is put together aside and moved in at the end: a failure on the way leaves the
  // current one untouched, and no download sees half of a new version.
  Offer fresh = first;
  for (const auto& [file, path] : files) {
    const auto content = Engine::Files::Read(path);
    if (!content) throw std::runtime_error(fmt::format("{} can't be read", path.string()));
    fresh.files[file] = path;
    auto& entry = EntryOf(list, file);
    // The allocator makes the list copy the text, which is a temporary here.
    entry["md5"].SetString(Engine::Md5(Engine::AsBytes(*content)).c_str(), memory);
    entry["fileLength"].SetInt(static_cast<int>(content->size()));
  }
  // The total covers the unchanged files as well, and is stored as text: lengths of 10 and 20 give
  // "30".
  std::int64_t length = 0;
  for (const auto& entry : list["files"].GetArray()) length += entry["fileLength"].GetInt64();
  list["length"].SetString(std::to_string(length).c_str(), memory);
  list["version"].SetString(version.c_str(), memory);
  rapidjson::StringBuffer written;
  rapidjson::Writer writer(written);
  list.Accept(writer);
  fresh.list = written.GetString();
  const std::lock_guard lock(mutex);
  offer = std::move(fresh);
}

void Store::Withdraw() {
  const std::lock_guard lock(mutex);
  offer = first;
}

void Store::Break(const std::string& file, Fault fault) {
  {
    const std::lock_guard lock(mutex);
    faults[file] = fault;
  }
  // Downloads of different files wait on the same condition, so all are woken and each checks its
  // own fault.
  faultsChanged.notify_all();
}

int Store::CountStalled() const {
  const std::lock_guard lock(mutex);
  return stalled;
}

bool Store::Has(const std::string& file) const {
  const std::lock_guard lock(mutex);
  return offer.files.contains(file);
}

std::optional<std::string> Store::Read(const std::string& file) const {
  Path path;
  {
    const std::lock_guard lock(mutex);
    // The rewritten list goes first, because the offer's files may still name the first version's
    // list on disk.
    if (file == listName && !offer.list.empty()) return offer.list;
    const auto found = offer.files.find(file);
    if (found == offer.files.end()) return std::nullopt;
    // Only the path is copied under the lock; the file is read after it is released.
    path = found->second;
  }
  return Engine::Files::Read(path);
}

Store::Fault Store::FaultOf(const std::string& file) const {
  const std::lock_guard lock(mutex);
  const auto found = faults.find(file);
  return found == faults.end() ? Fault::None : found->second;
}

void Store::Serve(const httplib::Request& request, httplib::Response& response) {
  const std::string expires = request.get_param_value("expires");
  // The signature is compared before the expiry is parsed, so the number read here is one that
  // Address wrote.
  if (!SameSecret(request.get_param_value("signature"), Sign(request.path, expires)) ||
      std::strtod(expires.c_str(), nullptr) < time.Now()) {
    response.status = 403;
    return;
  }
  const std::string file = FileOf(std::string_view(request.path).substr(1)).value_or("");
  auto content = Read(file);
  if (!content) {
    response.status = 404;
    return;
  }
  Serve(file, *std::move(content), response);
}

void Store::Serve(const std::string& file, std::string content, httplib::Response& response) {
  const Fault fault = FaultOf(file);
  Engine::Log::Info(
      fmt::format("store: {}, {} bytes{}", file, content.size(), fault == Fault::None ? "" : ", spoilt"));
  if (fault == Fault::Refused) {
    response.status = 503;
    return;
  }
  // One bit in the middle is flipped and the length stays, so only a look at the content, such as
  // its MD5, tells the difference.
  if (fault == Fault::WrongBytes && !content.empty()) content[content.size() / 2] ^= 1;
  const std::size_t size = content.size();
  const std::size_t half = size / 2;
  const bool breaks = fault == Fault::Stalled || fault == Fault::CutShort;
  // The library calls this after the function has returned, so the content moves into it and the
  // file's name is copied. The announced size is the full one even when the download breaks off.
  response.set_content_provider(
      size, "application/octet-stream",
      [=, this, content = std::move(content)](std::size_t at, std::size_t left, httplib::DataSink& sink) {
        // Of 5 bytes the first 2 go out before the fault shows. Returning false then ends the
        // transfer early, while a stalled one waits and sends the other 3.
        if (breaks && at < half) return sink.write(content.data() + at, half - at);
        if (fault == Fault::CutShort) return false;
        if (fault == Fault::Stalled) WaitWhileStalled(file);
        return sink.write(content.data() + at, left);
      });
}

void Store::WaitWhileStalled(const std::string& file) {
  std::unique_lock lock(mutex);
  ++stalled;
  // The condition is tested before the first sleep too, so a fault that was lifted in the meantime
  // doesn't block. The wait lets go of the mutex, which Break and CountStalled need.
  faultsChanged.wait(lock, [&] { return closing || faults[file] != Fault::Stalled; });
  --stalled;
}

}  // namespace Server
