/*
 * Gives the build's settings their names and fills them from a CSV table. SetRuntimeSettings picks
 * the table of one platform and kind of build and hands each row to the member that the
 * description finds under the row's key. DeleteConfigCsv removes the folder of those tables, so it
 * has to run after the settings are filled.
 */
#include "framework/data/settings/InfrastructureConfig.h"

#include "engine/base/Log.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/FileUtils.h"

namespace Framework {

namespace {

// One row of a table: the name of a setting and its value, still as text.
struct InfrastructureConfigMeta {
  std::string Key;
  std::string Value;

  static void Describe(Engine::TypeBuilder<InfrastructureConfigMeta>& type) {
    type.Member("Key", &InfrastructureConfigMeta::Key).Key();
    type.Member("Value", &InfrastructureConfigMeta::Value);
  }
};

}  // namespace

void InfrastructureConfig::Describe(Engine::TypeBuilder<InfrastructureConfig>& type) {
  using Config = InfrastructureConfig;
  // The second names are those of the build's tables.
  type.Member("ConfigType", &Config::ConfigType);
  type.Member("ConfigUrl", &Config::ConfigUrl).Alias("Remote_Config_Url");
  type.Member("CmsUrl", &Config::CmsUrl).Alias("Remote_Cms_Url");
  type.Member("ContentUrl", &Config::ContentUrl).Alias("Content_Url");
  type.Member("ABRequestUrl", &Config::ABRequestUrl).Alias("AB_Config_Url");
  type.Member("ABSendActionUrl", &Config::ABSendActionUrl).Alias("AB_Report_Url");
  type.Member("ABSecret", &Config::ABSecret).Alias("AB_Secret");
  type.Member("EsUrl", &Config::EsUrl).Alias("ES_Report_Url");
  type.Member("EsSecret", &Config::EsSecret).Alias("ES_Secret");
  type.Member("GameServerUrl", &Config::GameServerUrl).Alias("Game_Server_Url");
  type.Member("StoreKey", &Config::StoreKey).Alias("Store_Key");
  type.Member("StoreIv", &Config::StoreIv).Alias("Store_Iv");
  type.Member("FlurryKey", &Config::FlurryKey).Alias("Flurry_Key");
  type.Member("ConsoleLogType", &Config::ConsoleLogType);
  type.Member("AppsFlyerKey", &Config::AppsFlyerKey);
  type.Member("AppleId", &Config::AppleId);
  type.Member("AdSdkKey", &Config::AdSdkKey);
  type.Member("AdEventUrl", &Config::AdEventUrl);
  type.Member("AdEventKey", &Config::AdEventKey);
  type.Member("AdRiskUrl", &Config::AdRiskUrl);
  type.Member("AdNetworkGameId", &Config::AdNetworkGameId);
  type.Member("PrivacyPolicyUrl", &Config::PrivacyPolicyUrl);
  type.Member("TermsOfServiceUrl", &Config::TermsOfServiceUrl);
  type.Member("LevelStoreUrl", &Config::LevelStoreUrl);
}

// For a debug build with the platform "Android" the path ends in
// Velmora/Android/basic_config_debug.csv. It is relative, so the working folder decides which
// tables are found.
void InfrastructureConfig::SetRuntimeSettings(bool isDebug, const std::string& platform) {
  const std::string kind = isDebug ? "debug" : "release";
  const std::string path = std::string(TablesFolder) + "/" + platform + "/basic_config_" + kind + ".csv";
  for (const auto& row : Foundation::CSVUtils::ModelListWithPath<InfrastructureConfigMeta>(path, 1)) {
    // The values hold secrets, which no log may show.
    Engine::Log::Info("Key: " + row->Key);
    // A key that fits no member is passed over, and a member without a row keeps the value it had.
    // If a key comes twice, the row later in the list wins. SetText also serves ConsoleLogType,
    // which is an int.
    if (const auto* member = Engine::TypeOf<InfrastructureConfig>().FindMember(row->Key)) {
      member->SetText(this, row->Value);
    }
  }
}

// Deletes the whole folder, with the tables of all platforms and of both kinds of build.
void InfrastructureConfig::DeleteConfigCsv() { Foundation::FileUtils::DeleteFolder(TablesFolder); }

}  // namespace Framework
