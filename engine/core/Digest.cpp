/*
 * Computes MD5 sums as hexadecimal text, for a file that is read block by block or for bytes
 * already in memory. Both functions feed an Md5Sum through Add and then call Text, which finishes
 * the sum, so nothing may be added after it.
 */
#include "engine/core/Digest.hpp"

#include <filesystem>
#include <fstream>
#include <memory>
#include <openssl/evp.h>

namespace Engine {
namespace {

class Md5Sum {
 public:
  Md5Sum() : context(EVP_MD_CTX_new(), EVP_MD_CTX_free) {
    EVP_DigestInit_ex(context.get(), EVP_md5(), nullptr);
  }
  void Add(const void* data, std::size_t size) { EVP_DigestUpdate(context.get(), data, size); }
  std::string Text() {
    unsigned char sum[EVP_MAX_MD_SIZE];
    unsigned int size = 0;
    EVP_DigestFinal_ex(context.get(), sum, &size);
    std::string text;
    for (unsigned int i = 0; i < size; ++i) {
      // The high half of a byte comes first: 0x3f becomes "3f".
      text += "0123456789abcdef"[sum[i] >> 4];
      text += "0123456789abcdef"[sum[i] & 15];
    }
    return text;
  }

 private:
  std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context;
};

}  // namespace

std::optional<std::string> Md5(const std::string& path) {
  std::ifstream in(path, std::ios::binary);
  if (!in || std::filesystem::is_directory(path)) return {};
  Md5Sum sum;
  std::vector<char> block(1 << 16);
  // The last block usually falls short, which makes the read itself fail, so gcount tells whether
  // bytes came: 70000 bytes arrive as 65536 and then 4464.
  while (in.read(block.data(), static_cast<std::streamsize>(block.size())) || in.gcount() > 0)
    sum.Add(block.data(), static_cast<std::size_t>(in.gcount()));
  // A read error gives none rather than the sum of a part.
  if (in.bad()) return {};
  return sum.Text();
}

std::string Md5(const Bytes& content) {
  Md5Sum sum;
  sum.Add(content.data(), content.size());
  return sum.Text();
}

}  // namespace Engine
