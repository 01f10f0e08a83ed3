#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace HotUpdate {

/// One file of a file list.
struct VerifyInfoData {
  std::string file;  // relative to the platform folder
  std::string md5;
  std::int32_t fileLength = 0;
  std::string url;  // where to download it; filled in just before
};

/// A file list: every file of one version of the content.
struct VerifyData {
  std::string version;
  std::string length;
  std::vector<VerifyInfoData> files;
};

}  // namespace HotUpdate
