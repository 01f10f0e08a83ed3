#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Bytes.hpp"
#include "engine/core/Delegate.hpp"
#include "engine/reflect/OrNone.hpp"
#include "engine/scene/Routine.hpp"

#include "game/boot/VerifyData.hpp"

namespace HotUpdate {

/// Brings the hot-update folder up to date with the download store.
///
/// New files wait in a folder beside it until all are there and checked. Then the file list joins them, and
/// they move in, the list last. A start that finds the list waiting completes the move: old and new never
/// mix.
class HotFix {
 public:
  using Callback = Engine::Delegate<void()>;

  /// Completes a move that an earlier process began.
  HotFix();

  /// Makes the folder usable, fetches the store's file list and compares. The first call-back says whether
  /// there is something to download.
  Engine::Routine CheckHotFix(std::string verifyFileURL, Engine::Delegate<void(bool)> completeCallBack,
                              Callback errorCallBack);
  /// Downloads `downFileList`, whose addresses are known by now. Reports the whole size first, then what is
  /// stored after each file.
  Engine::Routine ExecuteHotUpdate(Callback completeCallBack,
                                   Engine::Delegate<void(std::int32_t)> beginCallBack,
                                   Engine::Delegate<void(std::int32_t, std::int32_t)> stepCallBack,
                                   Callback failCallBack);

  /// Whether the target is newer.
  bool CheckVersion(const std::string& localVersion, const std::string& tragetVersion) const;
  /// Whether the target can be reached without a new package: only the last number may grow.
  bool CheckCanHotfix(const std::string& localVersion, const std::string& tragetVersion) const;
  bool CheckFileDown(const VerifyInfoData& info) const;

  /// Downloaded scripts run from now on. If they end the game before its update check is through, the next
  /// start reads the packaged ones, and so reaches the better version that may wait there.
  void BeginTrial();
  void EndTrial();
  /// Whether the last trial was never ended.
  bool HasTrialFailed() const;

  /// Whether the folder holds what its file list says.
  bool IsWhole() const;
  /// Drops the folder: the game reads its packaged files again.
  void Discard();

  std::shared_ptr<VerifyData> localVerifyFile, serverVerifyFile;
  std::vector<VerifyInfoData> downFileList;
  std::int32_t downAllFileLength = 0;
  /// Whether the last failure was for want of space on this device.
  bool isDiskFull = false;

 private:
  Engine::OrNone<std::shared_ptr<VerifyData>> ReadVerifyFile(const std::string& file) const;
  Engine::Routine PrepareLocalFiles();
  Engine::Routine FetchVerifyFile(std::string verifyFileURL);
  Engine::Routine CompareFiles();
  void FinishUpdate();
  void MoveIn();

  Engine::Bytes serverVerifyFileData;  // as fetched
  std::string path, verifyFilePath;
  std::string waitingPath;  // where new files wait
  std::string trialPath;    // a file that stands there during a trial
};

}  // namespace HotUpdate
