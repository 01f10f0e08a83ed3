#pragma once
#include <gtest/gtest.h>
#include <memory>
#include <string>
#include <thread>

#include "server/Host.hpp"
#include "tests/TemporaryFolder.hpp"
#include "tests/server/Game.hpp"

/// A server of the test's own with its clock held, and a caller on its control channel.
class RunningServer : public testing::Test {
 protected:
  void SetUp() override;
  void TearDown() override { End(); }

  void Start();
  void End();
  std::string Command(const std::string& json);

  /// A game whose new account has logged in and made its player, 10001 for the first.
  std::unique_ptr<Game> Play(const std::string& account);

  /// The script with the game's config tables.
  virtual std::string Tables() const = 0;
  /// A script of rules beside the server's own.
  virtual std::string Rules() const { return ""; }

  const TemporaryFolder folder;
  std::unique_ptr<Server::Host> host;
  std::thread thread;
  std::unique_ptr<asio::ip::tcp::iostream> control;
};
