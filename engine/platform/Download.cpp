#include "engine/platform/Download.hpp"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <curl/curl.h>
#include <mutex>
#include <optional>
#include <thread>
#include <utility>
#include <vector>

#include "engine/core/Busy.hpp"
#include "engine/core/Clock.hpp"

namespace Engine {

using Moment = std::chrono::steady_clock::time_point;

/// What the frames and the worker share. The plain fields are the worker's until `done` is set.
struct Download::Transfer {
  std::string url;
  std::size_t mostBytes = 0;
  std::atomic<bool> abandoned = false, done = false;
  std::atomic<std::size_t> received = 0;

  CURL* handle = nullptr;
  Bytes content;
  long status = 0;
  std::string error;
  char detail[CURL_ERROR_SIZE] = "";
  std::optional<Busy> busy{std::in_place};
  Moment moved = std::chrono::steady_clock::now();

  /// A stalled download doesn't hold the game's clock: its limits would never be reached.
  void RefreshBusy() {
    constexpr std::chrono::seconds patience(1);
    const bool moving = std::chrono::steady_clock::now() - moved < patience;
    if (moving && !busy) busy.emplace();
    if (!moving) busy.reset();
  }
};

namespace {

using Transfer = Download::Transfer;

std::size_t Take(char* data, std::size_t, std::size_t size, void* to) {
  auto& transfer = *static_cast<Transfer*>(to);
  if (size > transfer.mostBytes - transfer.content.size()) {
    transfer.error = "the file has no end";
    return CURL_WRITEFUNC_ERROR;
  }
  transfer.content.insert(transfer.content.end(), data, data + size);
  transfer.received = transfer.content.size();
  transfer.moved = std::chrono::steady_clock::now();
  return size;
}

/// The part of an address; empty when the address is broken.
std::string PartOf(const std::string& url, CURLUPart part) {
  const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parsed(curl_url(), curl_url_cleanup);
  char* text = nullptr;
  if (curl_url_set(parsed.get(), CURLUPART_URL, url.c_str(), 0) != CURLUE_OK) return {};
  if (curl_url_get(parsed.get(), part, &text, 0) != CURLUE_OK) return {};
  std::string copy = text;
  curl_free(text);
  return copy;
}

/// Why an address isn't fetched at all; empty when it may be.
std::string Refusal(const std::string& url) {
  const std::string scheme = PartOf(url, CURLUPART_SCHEME);
  if (scheme == "https") return {};
  if (scheme != "http") return "not a web address";
  return IsLoopback(PartOf(url, CURLUPART_HOST)) ? "" : "plain http is for this machine only";
}

/// The thread that moves all downloads. It keeps connections open from one to the next.
class Worker {
 public:
  static Worker& Shared() {
    static Worker worker;
    return worker;
  }
  void Add(std::shared_ptr<Transfer> transfer) {
    {
      std::lock_guard lock(mutex);
      waiting.push_back(std::move(transfer));
    }
    curl_multi_wakeup(multi);
  }

 private:
  Worker() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    multi = curl_multi_init();
    thread = std::jthread([this](std::stop_token stop) { Run(stop); });
  }
  ~Worker() {
    thread.request_stop();
    curl_multi_wakeup(multi);
    thread.join();
    while (!running.empty()) End(running.back(), CURLE_ABORTED_BY_CALLBACK);
    curl_multi_cleanup(multi);
    curl_global_cleanup();
  }

  void Run(const std::stop_token& stop) {
    while (!stop.stop_requested()) {
      StartWaiting();
      int active = 0;
      curl_multi_perform(multi, &active);
      EndFinished();
      for (std::size_t i = running.size(); i-- > 0;) {
        running[i]->RefreshBusy();
        if (running[i]->abandoned) End(running[i], CURLE_ABORTED_BY_CALLBACK);
      }
      curl_multi_poll(multi, nullptr, 0, running.empty() ? 10'000 : 100, nullptr);
    }
  }

  void StartWaiting() {
    std::vector<std::shared_ptr<Transfer>> all;
    {
      std::lock_guard lock(mutex);
      all.swap(waiting);
    }
    for (auto& transfer : all) Start(transfer);
  }

  void Start(const std::shared_ptr<Transfer>& transfer) {
    CURL* handle = transfer->handle = curl_easy_init();
    const bool secure = PartOf(transfer->url, CURLUPART_SCHEME) == "https";
    curl_easy_setopt(handle, CURLOPT_URL, transfer->url.c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, secure ? "https" : "http");
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "https");
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, secure ? 1L : 0L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
    if (!secure) curl_easy_setopt(handle, CURLOPT_PROXY, "");
    curl_easy_setopt(handle, CURLOPT_FAILONERROR, 1L);
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_ERRORBUFFER, transfer->detail);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, Take);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, transfer.get());
    running.push_back(transfer);
    curl_multi_add_handle(multi, handle);
  }

  void EndFinished() {
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
      if (message->msg != CURLMSG_DONE) continue;
      const CURLcode result = message->data.result;
      for (auto& transfer : running) {
        if (transfer->handle != message->easy_handle) continue;
        End(transfer, result);
        break;
      }
    }
  }

  void End(std::shared_ptr<Transfer> transfer, CURLcode result) {
    std::erase(running, transfer);
    curl_easy_getinfo(transfer->handle, CURLINFO_RESPONSE_CODE, &transfer->status);
    curl_multi_remove_handle(multi, transfer->handle);
    curl_easy_cleanup(transfer->handle);
    if (!transfer->error.empty()) {
      // Taking the bytes failed, and said why.
    } else if (result != CURLE_OK) {
      transfer->error = transfer->detail[0] ? transfer->detail : curl_easy_strerror(result);
    } else if (transfer->status / 100 != 2) {
      transfer->error = "the server answered with status " + std::to_string(transfer->status);
    }
    transfer->done = true;
    transfer->busy.reset();
  }

  CURLM* multi = nullptr;
  std::vector<std::shared_ptr<Transfer>> running;  // the thread's own
  std::mutex mutex;                                // guards what waits to be started
  std::vector<std::shared_ptr<Transfer>> waiting;
  std::jthread thread;
};

}  // namespace

bool IsLoopback(const std::string& host) {
  return host == "localhost" || host == "[::1]" ||
         (host.starts_with("127.") && host.find_first_not_of("0123456789.") == std::string::npos);
}

Download::Download(const std::string& url, Limits l) : limits(l), asked(Clock::Shared().Real()) {
  if (std::string why = Refusal(url); !why.empty()) {
    Finish(std::move(why));
    return;
  }
  transfer = std::make_shared<Transfer>();
  transfer->url = url;
  transfer->mostBytes = limits.bytes;
  Worker::Shared().Add(transfer);
}

Download::~Download() {
  if (transfer) transfer->abandoned = true;
}

std::size_t Download::Received() const { return transfer ? transfer->received.load() : content.size(); }

void Download::Finish(std::string why) {
  if (transfer) transfer->abandoned = true;
  transfer.reset();
  error = std::move(why);
  done = true;
}

bool Download::Done() {
  if (done) return true;
  if (transfer->done) {
    status = static_cast<int>(transfer->status);
    content = std::move(transfer->content);
    Finish(std::move(transfer->error));
    return true;
  }
  // Who wasn't asked for longer was in the background, where a phone lets nothing through.
  constexpr double longestFrame = 1;
  const double now = Clock::Shared().Real();
  const double passed = std::min(now - std::exchange(asked, now), longestFrame);
  const std::size_t received = transfer->received;
  stalled = received == std::exchange(seen, received) ? stalled + passed : 0;
  waited += passed;
  if (stalled > limits.stall || waited > limits.whole) Finish("the server takes too long");
  return done;
}

}  // namespace Engine
