/*
 * Builds, on first use, a table from file keys to addresses inside the game's package, read from a
 * JSON resource that gives the folder for each key.
 */
#include "uikit/download/StreamFileHelper.h"

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/web/WebCall.h"
#include "foundation/log/LogManager.h"

namespace UiKit {

namespace {

constexpr std::string_view RelativeResPathWithoutSuffix = "BellwortBase/LocalConfig/stream_files_json";

// A key begins with the id of what the file belongs to, and its folder is named after that.
std::string AddressOf(const std::string& key, const std::string& folder) {
  // Key "ab_cd" in folder "x" lies at content/x/ab/ab_cd. A key without an underscore is its own
  // folder name, as substr then takes all of it.
  return Engine::FileAddress(Engine::Folders::Package() / "content" / folder / key.substr(0, key.find('_')) / key);
}

StreamFileConfig ReadConfig() {
  StreamFileConfig config;
  const auto text = Engine::Resources::Text(RelativeResPathWithoutSuffix).value_or("{}");
  // Entries read before an exception stay in the table.
  Foundation::LogManager::Guard("List of shipped files", Foundation::LogModules::Utils, Foundation::FatalLevel::P2,
                                [&] {
                                  const Engine::Value table = Engine::Json::Parse(text);
                                  for (const auto& [key, folder] : table["MainStory"].AsObject()) {
                                    config.MainStory[key] = AddressOf(key, folder.AsText());
                                  }
                                });
  return config;
}

}  // namespace

const StreamFileConfig& StreamFileHelper::GetConfig() {
  // A static local is set up once, even when several threads ask first.
  static const StreamFileConfig config = ReadConfig();
  return config;
}

}  // namespace UiKit
