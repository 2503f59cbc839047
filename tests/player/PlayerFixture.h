#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <future>
#include <string>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Invariant.h"
#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/IReporter.h"
#include "player/config/ClientConfig.h"
#include "player/config/RawMetaMapperHelper.h"
#include "player/config/ServerConfig.h"
#include "player/events/ILiveEvents.h"
#include "player/product/FerruleProductController.h"
#include "remote/ScriptedSubmodules.h"
#include "support/FaultRecorder.h"
#include "support/TestFolder.h"

// A new player of the game with the shipped tables, in a folder of its own and with a clock that stands still.
class PlayerFixture : public testing::Test, public Player::IReporter {
 protected:
  PlayerFixture() : _entry(Folder / "tables") {
    std::filesystem::copy(ShippedTables(), Folder / "tables");
    _entry.ReportAtOnce();
    Engine::Clock::SetCurrent(&Clock);
    Engine::Log::SetPrinting(false);
    Player::IReporter::SetCurrent(this);
  }
  ~PlayerFixture() override {
    Player::ILiveEvents::SetCurrent(nullptr);
    Player::IReporter::SetCurrent(nullptr);
    Engine::Clock::SetCurrent(nullptr);
    Engine::Log::SetPrinting(true);
    ForgetTables();
  }

  // As they are written. The package holds them packed, but other folders beside them as links.
  static std::filesystem::path ShippedTables() {
    return std::filesystem::canonical(Engine::Folders::Package() / "templates").parent_path() / "tables";
  }

  // Before StartGame: adds a line to a table, in front of the others so that it decides.
  void AddRow(const std::string& table, const std::string& row) {
    const std::string path = Folder / ("tables/" + table + ".csv");
    auto lines = Engine::Invariant::Split(Engine::Files::ReadText(path).value(), '\n');
    lines.insert(lines.begin() + 3, row);
    Engine::Files::WriteSafely(path, Engine::Invariant::Join(lines, "\n"));
  }
  // Before StartGame: the table has these lines alone.
  void SetRows(const std::string& table, const std::vector<std::string>& rows) {
    const std::string path = Folder / ("tables/" + table + ".csv");
    auto lines = Engine::Invariant::Split(Engine::Files::ReadText(path).value(), '\n');
    lines.resize(3);
    lines.insert(lines.end(), rows.begin(), rows.end());
    Engine::Files::WriteSafely(path, Engine::Invariant::Join(lines, "\n"));
  }
  void SetSetting(const std::string& key, const std::string& value) { AddRow("config_server_game", key + "," + value); }

  // A run of the program up to the end of its first save.
  void StartGame() {
    if (!Remote::QVAuspex::Instance().IsInitializeFinished()) {
      ForgetTables();
      const auto config = Player::RawMetaMapperHelper::GetConfigTables();
      const auto cms = Player::RawMetaMapperHelper::GetCmsTables();
      for (const auto& tables : {config, cms}) FillGaps(tables);
      Remote::QVAuspex::Instance().Initialize(config, cms, nullptr, nullptr);
    }
    std::promise<void> finished;
    Player::Ferrule::Init(Player::Ferrule::GetConfig(File), [&] { finished.set_value(); });
    finished.get_future().get();
  }

  template <class... Arguments>
  static bool Do(const std::string& action, Arguments... arguments) {
    return Player::Ferrule::DoAction(action, arguments...);
  }
  static Player::RootAttr& Root() { return Player::Ferrule::RootAttr(); }
  static int Owned(Player::AssetEnum asset) { return Root().asset.current_assets->GetOr(static_cast<int>(asset), -1); }
  int Now() const { return static_cast<int>(Clock.Milliseconds / 1000); }

  void asset_get(int id, const std::string& name, int rewardId, int count, const std::string& source) override {
    Reports.push_back("+" + std::to_string(count) + " " + name + " " + std::to_string(id) + " " +
                      std::to_string(rewardId) + " " + source);
  }
  void asset_use(int id, const std::string& name, int count, const std::string& source) override {
    Reports.push_back("-" + std::to_string(count) + " " + name + " " + std::to_string(id) + " " + source);
  }

  TestSupport::TestFolder Folder;
  std::string File = Folder / "LinkRootAttr.buf";
  Engine::SetClock Clock{1'700'000'000'000, 3600};
  TestSupport::FaultRecorder Log;
  std::vector<std::string> Reports;

 private:
  // Tables that the build makes are empty here.
  void FillGaps(const Remote::TableMap& tables) {
    for (const auto& [table, type] : tables) {
      const std::string path = Folder / ("tables/" + table + ".csv");
      if (!std::filesystem::exists(path)) Engine::Files::WriteSafely(path, "none\n\n\n");
    }
  }

  static void ForgetTables() {
    Player::ClientConfig::Reset();
    Player::ServerConfig::Reset();
    Player::FerruleProductController::Reset();
  }

  ScriptedEntry _entry;
};
