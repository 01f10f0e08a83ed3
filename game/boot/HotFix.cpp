/*
 * Compares the content folder with the store's file list, fetches what differs and moves it in.
 * CheckHotFix has to finish first, as it leaves the server's list and downFileList for
 * ExecuteHotUpdate. Both may end in FinishUpdate and MoveIn, and the constructor runs MoveIn as
 * well. The state that outlasts the process is on disk: a list in the waiting folder marks a
 * complete update, a trial file an open trial.
 */
#include "game/boot/HotFix.hpp"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <filesystem>
#include <set>
#include <system_error>

#include "engine/core/Files.hpp"
#include "engine/platform/Background.hpp"
#include "engine/platform/Download.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"

#include "game/boot/Hot_Define.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/PathTools.hpp"
#include "game/foundation/SysHelper.hpp"

namespace HotUpdate {
namespace {

namespace fs = std::filesystem;
using AssetBundleFW::PathTools;
using Global::Debugger;
using Global::SysHelper;

// Splits at the dots: "1.2.10" gives 1, 2, 10. A part that doesn't begin with a number, or is too
// big for 32 bits, counts as 0, and an empty version gives a single 0.
std::vector<std::int32_t> Numbers(const std::string& version) {
  std::vector<std::int32_t> numbers;
  const char* at = version.data();
  const char* const end = at + version.size();
  while (at <= end) {
    const char* dot = std::find(at, end, '.');
    std::int32_t number = 0;
    std::from_chars(at, dot, number);
    numbers.push_back(number);
    at = dot + 1;
  }
  return numbers;
}

// Missing parts count as 0, so "1.2" equals "1.2.0".
std::int32_t NumberAt(const std::vector<std::int32_t>& numbers, std::size_t index) {
  return index < numbers.size() ? numbers[index] : 0;
}

/// A list is made elsewhere: none of its files may lead out of the folder, or take the list's own place.
bool StaysInside(const std::string& file) {
  // Names are judged in normal form: "a/../../b" becomes "../b" and "a/.." becomes ".", and both
  // are refused. An empty name fails at has_filename(), before begin() is read.
  if (std::ranges::any_of(file, [](unsigned char c) { return std::iscntrl(c); })) return false;
  const fs::path normal = fs::path(file).lexically_normal();
  return normal.is_relative() && normal.has_filename() && *normal.begin() != ".." && normal != "." &&
         normal != Hot_Define::VERIFY_FILE_NAME;
}

/// Whether another file stands where this one needs a folder.
bool IsBlocked(const std::string& file, const std::set<fs::path>& all) {
  // Needs a name that StaysInside() has passed: from an absolute one, the walk up would stay at
  // the root and never end.
  fs::path folder = fs::path(file).lexically_normal().parent_path();
  while (!folder.empty() && !all.contains(folder)) folder = folder.parent_path();
  return !folder.empty();
}

bool IsFullDisk(const std::exception& e) {
  const auto* fault = dynamic_cast<const std::system_error*>(&e);
  return fault &&
         (fault->code() == std::errc::no_space_on_device || fault->code() == std::errc::file_too_large);
}

/// What is a file in one version may be a folder in the next.
void MakeRoom(const fs::path& file) {
  // Finds the nearest ancestor that exists, so there must be one. For "a/b/c" with a file at "a",
  // that file goes and the folders "a/b" are made.
  fs::path folder = file.parent_path();
  while (!fs::exists(folder)) folder = folder.parent_path();
  if (!fs::is_directory(folder)) fs::remove(folder);
  if (fs::is_directory(file)) fs::remove_all(file);
  fs::create_directories(file.parent_path());
}

std::shared_ptr<VerifyData> ParseVerifyFile(const std::string& text) {
  auto list = std::make_shared<VerifyData>(Engine::FromJson<VerifyData>(text));
  if (list->version.empty() || list->files.empty()) throw std::runtime_error("a file list without content");
  // The list's own name is in the set, so nothing can lie below it. All names are gathered before
  // the checks, since "a", which blocks "a/b", may come after it.
  std::set<fs::path> all{Hot_Define::VERIFY_FILE_NAME};
  for (auto& info : list->files) all.insert(fs::path(info.file).lexically_normal());
  for (auto& info : list->files)
    if (!StaysInside(info.file) || IsBlocked(info.file, all))
      throw std::runtime_error("a file list with a forbidden name: \"" + info.file + "\"");
  return list;
}

/// Unlike the standard library's copying, this says when the disk is full.
void Copy(const std::string& from, const std::string& to) {
  const auto content = Engine::Files::Read(from);
  if (!content) throw std::runtime_error("can't read " + from);
  Engine::Files::WriteUnsynced(to, *content);
}

/// Fills the folder anew with the packaged files, the file list last. The old content goes in one step, so a
/// start that comes too early never sees a part of it.
void Reseed(const VerifyData& packaged, const std::string& from, const std::string& to) {
  const std::string old = to + ".old";
  fs::remove_all(old);
  if (fs::exists(to)) fs::rename(to, old);
  fs::remove_all(old);
  // If the copying breaks off, the folder has no list yet, and PrepareLocalFiles() fills it again.
  for (auto& info : packaged.files) Copy(from + "/" + info.file, to + "/" + info.file);
  Copy(from + "/" + Hot_Define::VERIFY_FILE_NAME, to + "/" + Hot_Define::VERIFY_FILE_NAME);
}

}  // namespace

HotFix::HotFix() : path(PathTools::GetAssetBundleOutPath()) {
  HOTFIX(this);
  verifyFilePath = path + "/" + Hot_Define::VERIFY_FILE_NAME;
  waitingPath = path + ".update";
  trialPath = path + ".trial";
  try {
    // Waiting files without a list are an unfinished download and stay for CompareFiles(). An
    // error is only logged, so the object still gets made.
    if (fs::exists(waitingPath + "/" + Hot_Define::VERIFY_FILE_NAME)) MoveIn();
  } catch (const std::exception& e) {
    isDiskFull = IsFullDisk(e);
    Debugger::Log(std::string("下载失败") + e.what());
  }
}

// The first number that differs decides: 1.10.0 is newer than 1.9.5, since 10 > 9. Equal versions
// aren't newer.
bool HotFix::CheckVersion(const std::string& localVersion, const std::string& tragetVersion) const {
  HOTFIX_RETURN(bool, this, localVersion, tragetVersion);
  const auto local = Numbers(localVersion), target = Numbers(tragetVersion);
  for (std::size_t i = 0; i < std::max(local.size(), target.size()); ++i)
    if (NumberAt(target, i) != NumberAt(local, i)) return NumberAt(target, i) > NumberAt(local, i);
  return false;
}

// The target's last number isn't looked at: from 1.2.3, 1.2.9 can be reached, but 1.3.0 can't,
// since 3 > 2.
bool HotFix::CheckCanHotfix(const std::string& localVersion, const std::string& tragetVersion) const {
  HOTFIX_RETURN(bool, this, localVersion, tragetVersion);
  const auto local = Numbers(localVersion), target = Numbers(tragetVersion);
  for (std::size_t i = 0; i + 1 < target.size(); ++i)
    if (target[i] > NumberAt(local, i)) return false;
  return true;
}

bool HotFix::CheckFileDown(const VerifyInfoData& info) const {
  HOTFIX_RETURN(bool, this, info);
  return SysHelper::GetMD5HashFromFile(path + "/" + info.file) != info.md5;
}

std::shared_ptr<VerifyData> HotFix::ReadVerifyFile(const std::string& file) const {
  HOTFIX_RETURN(std::shared_ptr<VerifyData>, this, file);
  const auto text = Engine::Files::Read(file);
  if (!text) throw std::runtime_error("no file list at " + file);
  return ParseVerifyFile(*text);
}

// The order is fixed: CompareFiles() needs the lists that the two steps before it set. The
// call-backs run outside the try, so an exception from one isn't taken for a failed check.
Engine::Routine HotFix::CheckHotFix(std::string verifyFileURL, Engine::Delegate<void(bool)> completeCallBack,
                                    Callback errorCallBack) {
  HOTFIX_TASK(this, verifyFileURL, completeCallBack, errorCallBack);
  isDiskFull = false;
  bool failed = false;
  try {
    co_await PrepareLocalFiles();
    co_await FetchVerifyFile(verifyFileURL);
    co_await CompareFiles();
  } catch (const std::exception& e) {
    failed = true;
    isDiskFull = IsFullDisk(e);
    Debugger::Log(std::string("网络异常:") + e.what());
  }
  if (failed) {
    errorCallBack();
  } else {
    completeCallBack(!downFileList.empty());
  }
}

Engine::Routine HotFix::PrepareLocalFiles() {
  HOTFIX_TASK(this);
  const auto packaged = ReadVerifyFile(PathTools::GetPackagedPath() + "/" + Hot_Define::VERIFY_FILE_NAME);
  localVerifyFile.reset();
  if (fs::exists(verifyFilePath)) {
    try {
      localVerifyFile = ReadVerifyFile(verifyFilePath);
    } catch (const std::exception& e) {
      Debugger::LogError(e.what());
    }
  }
  // The folder is kept only if it is strictly newer than the package: with 1.0.3 on both sides it
  // is filled anew.
  if (localVerifyFile && CheckVersion(packaged->version, localVerifyFile->version)) co_return;
  const std::string from = PathTools::GetPackagedPath();
  const auto reseed = [=, this] { Reseed(*packaged, from, path); };
  co_await Engine::InBackground(reseed);
  localVerifyFile = packaged;
}

Engine::Routine HotFix::FetchVerifyFile(std::string verifyFileURL) {
  HOTFIX_TASK(this, verifyFileURL);
  Engine::Download download(verifyFileURL);
  co_await Engine::UntilDone([&] { return download.Done(); });
  if (!download.Error().empty()) throw std::runtime_error(download.Error());
  // The raw bytes are kept because FinishUpdate() stores the list exactly as it came.
  serverVerifyFileData = download.Content();
  serverVerifyFile = ParseVerifyFile(std::string(Engine::AsText(serverVerifyFileData)));
}

/// Files of an update that was broken off count as there, if they are what this list asks for.
Engine::Routine HotFix::CompareFiles() {
  HOTFIX_TASK(this);
  downFileList.clear();
  downAllFileLength = 0;
  if (!CheckVersion(localVerifyFile->version, serverVerifyFile->version)) {
    fs::remove_all(waitingPath);
    co_return;
  }
  // A list left here would tell the constructor that the update is complete while files are still
  // being sorted out and fetched.
  fs::remove_all(waitingPath + "/" + Hot_Define::VERIFY_FILE_NAME);  // whatever stands there
  for (auto& info : serverVerifyFile->files) {
    const std::string waiting = waitingPath + "/" + info.file;
    const bool needed = CheckFileDown(info);
    if (needed && SysHelper::GetMD5HashFromFile(waiting) == info.md5) continue;
    // MoveIn() takes whatever waits under a listed name, so a waiting file with the wrong content,
    // or one no longer needed, has to go.
    if (fs::exists(waiting)) fs::remove_all(waiting);
    if (!needed) continue;
    downFileList.push_back(info);
    downAllFileLength += info.fileLength;
    co_await Engine::NextFrame();
  }
  // Even with nothing to fetch, files may wait from before, and the folder still has to get the
  // new list.
  if (!downFileList.empty()) co_return;
  Debugger::Log("不用更新");
  FinishUpdate();
}

// A failed download or a wrong hash tries the same file again, until HOTFIX_RETRY_COUNT failures
// have added up with no file stored in between.
Engine::Routine HotFix::ExecuteHotUpdate(Callback completeCallBack,
                                         Engine::Delegate<void(std::int32_t)> beginCallBack,
                                         Engine::Delegate<void(std::int32_t, std::int32_t)> stepCallBack,
                                         Callback failCallBack) {
  HOTFIX_TASK(this, completeCallBack, beginCallBack, stepCallBack, failCallBack);
  Debugger::Log("开始更新");
  isDiskFull = false;
  beginCallBack(downAllFileLength);
  std::int32_t stored = 0, failures = 0;
  std::size_t i = 0;
  while (i < downFileList.size() && failures < Hot_Define::HOTFIX_RETRY_COUNT) {
    const VerifyInfoData info = downFileList[i];
    Engine::Download download(info.url);
    co_await Engine::UntilDone([&] { return download.Done(); });
    if (!download.Error().empty()) {
      Debugger::Log("下载网络异常:" + download.Error());
      ++failures;
      continue;
    }
    if (const auto md5 = SysHelper::GetMD5HashFromFile(download.Content()); md5 != info.md5) {
      Debugger::Log("infoName:" + info.file + " url:" + Debugger::WithoutSignatures(info.url));
      Debugger::Log("md5错误:" + md5.value_or("") + " info.md5:" + info.md5);
      ++failures;
      continue;
    }
    // From here the file isn't tried again, even if storing it fails. Its length is then missing
    // from the sum: of 100, 200 and 300 bytes with the second unwritten, 400 of 600 are stored,
    // and the update fails.
    ++i;
    try {
      MakeRoom(waitingPath + "/" + info.file);
      Engine::Files::Write(waitingPath + "/" + info.file, Engine::AsText(download.Content()));
    } catch (const std::exception& e) {
      isDiskFull = IsFullDisk(e);
      Debugger::Log(std::string("下载失败") + e.what());
      continue;
    }
    failures = 0;
    stored += info.fileLength;
    stepCallBack(stored, downAllFileLength);
    Debugger::Log(path + "/" + info.file + "下载完成");
  }
  bool complete = i == downFileList.size() && stored == downAllFileLength;
  try {
    if (complete) FinishUpdate();
  } catch (const std::exception& e) {
    complete = false;
    isDiskFull = IsFullDisk(e);
    Debugger::Log(std::string("下载失败") + e.what());
  }
  if (complete) {
    completeCallBack();
  } else {
    failCallBack();
  }
}

// Call this only when each file of the server's list is in place or waiting with the right hash.
// Once the list is written, a later start can complete the move by itself.
void HotFix::FinishUpdate() {
  HOTFIX(this);
  Engine::Files::Write(waitingPath + "/" + Hot_Define::VERIFY_FILE_NAME,
                       Engine::AsText(serverVerifyFileData));
  MoveIn();
}

void HotFix::MoveIn() {
  HOTFIX(this);
  const std::string waitingList = waitingPath + "/" + Hot_Define::VERIFY_FILE_NAME;
  const auto list = ReadVerifyFile(waitingList);
  for (auto& info : list->files) {
    // A file that isn't waiting was moved already or never needed a download, so the move can be
    // repeated after a break.
    if (!fs::exists(waitingPath + "/" + info.file)) continue;
    MakeRoom(path + "/" + info.file);
    fs::rename(waitingPath + "/" + info.file, path + "/" + info.file);
  }
  // This ends the move. Until then a new start finds the list still waiting and goes on.
  fs::rename(waitingList, verifyFilePath);
  fs::remove_all(waitingPath);
}

void HotFix::BeginTrial() {
  HOTFIX(this);
  try {
    // If this fails, the trial runs unmarked and HasTrialFailed() can't notice how it ended.
    Engine::Files::WriteUnsynced(trialPath, "");
  } catch (const std::exception& e) {
    Debugger::LogError(e.what());
  }
}

void HotFix::EndTrial() {
  HOTFIX(this);
  std::error_code ignored;
  fs::remove_all(trialPath, ignored);
}

bool HotFix::HasTrialFailed() const {
  HOTFIX_RETURN(bool, this);
  return fs::exists(trialPath);
}

// Hashes the listed files until one differs. A missing or unreadable list counts as not whole;
// files that the list doesn't name go unnoticed.
bool HotFix::IsWhole() const {
  HOTFIX_RETURN(bool, this);
  try {
    const auto list = ReadVerifyFile(verifyFilePath);
    return std::none_of(list->files.begin(), list->files.end(),
                        [this](auto& info) { return CheckFileDown(info); });
  } catch (const std::exception&) {
    return false;
  }
}

void HotFix::Discard() {
  HOTFIX(this);
  std::error_code ignored;
  fs::remove_all(path, ignored);
  // If a list stayed here, the next constructor would move its files into the emptied folder,
  // though the rest of that version is gone.
  fs::remove_all(waitingPath, ignored);
}

}  // namespace HotUpdate
