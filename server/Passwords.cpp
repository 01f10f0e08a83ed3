/*
 * Hashes passwords with scrypt and checks them against kept hashes. A hash reads settings, salt
 * and key, with "$" between them, so Matches can take the salt out, derive again and compare the
 * whole text. Matches that succeeded are remembered for this run as keyed traces, which spares the
 * slow derivation next time.
 */
#include "server/Passwords.hpp"

#include <algorithm>
#include <array>
#include <fmt/format.h>
#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>
#include <stdexcept>
#include <utility>

namespace Server {
namespace {

constexpr std::string_view settings = "scrypt-16384-8-1";
constexpr std::size_t saltDigits = 32;

// The numbers in the call must agree with the settings text. They need about 128 * 8 * 16384
// bytes, 16 MiB, which stays below the limit of 64 MiB. The salt goes in as its hex digits, not as
// the bytes behind them.
std::string Derive(std::string_view password, std::string_view salt) {
  std::string key(32, '\0');
  if (EVP_PBE_scrypt(password.data(), password.size(), reinterpret_cast<const unsigned char*>(salt.data()),
                     salt.size(), 16384, 8, 1, 64 << 20, reinterpret_cast<unsigned char*>(key.data()),
                     key.size()) != 1) {
    throw std::runtime_error("a password can't be hashed");
  }
  return fmt::format("{}${}${}", settings, salt, Hex(key));
}

/// What tells a password that was right for a hash, without giving it away.
std::string Trace(std::string_view password, std::string_view hash) {
  // Made once per run, so a trace can't be compared with one from another run.
  static const std::string secret = RandomBytes(32);
  std::string trace(32, '\0');
  const std::string text = fmt::format("{}${}", hash, password);
  if (!HMAC(EVP_sha256(), secret.data(), static_cast<int>(secret.size()),
            reinterpret_cast<const unsigned char*>(text.data()), text.size(),
            reinterpret_cast<unsigned char*>(trace.data()), nullptr)) {
    throw std::runtime_error("a password can't be traced");
  }
  return trace;
}

}  // namespace

std::string Passwords::Hash(std::string_view password) {
  return Derive(password, Hex(RandomBytes(saltDigits / 2)));
}

bool Passwords::Matches(std::string_view password, std::string_view hash) {
  // The shortest text let through has 16 + 32 + 2 = 50 characters, so the salt can be cut out
  // below without running past the end.
  if (!hash.starts_with(settings) || hash.size() < settings.size() + saltDigits + 2) return false;
  // The game asks twice on its way in, and hashing holds up everybody else.
  static std::array<std::string, 64> latest;
  // The traces form a ring: the 65th success overwrites the first. Wrong passwords aren't kept, so
  // each costs a full derivation.
  static std::size_t next = 0;
  std::string trace = Trace(password, hash);
  // The trace covers the hash too, so after a change of password the old one finds no match here.
  // Unused places are empty and never equal a trace of 32 bytes.
  if (std::ranges::find(latest, trace) != latest.end()) return true;
  if (!SameSecret(Derive(password, hash.substr(settings.size() + 1, saltDigits)), hash)) return false;
  latest[next++ % latest.size()] = std::move(trace);
  return true;
}

std::string RandomBytes(std::size_t count) {
  std::string bytes(count, '\0');
  if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), static_cast<int>(count)) != 1) {
    throw std::runtime_error("no random bytes");
  }
  return bytes;
}

std::string Hex(std::string_view bytes) {
  std::string text;
  for (const char byte : bytes)
    fmt::format_to(std::back_inserter(text), "{:02x}", static_cast<unsigned char>(byte));
  return text;
}

bool SameSecret(std::string_view left, std::string_view right) {
  // CRYPTO_memcmp takes one length for both sides, so the sizes must agree first.
  return left.size() == right.size() && CRYPTO_memcmp(left.data(), right.data(), left.size()) == 0;
}

}  // namespace Server
