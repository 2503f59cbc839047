#pragma once

#include <string>

#include "engine/base/Describe.h"

namespace Framework {

// The settings of one build: addresses, keys and switches. They ship as a resource that the build makes.
struct InfrastructureConfig {
  static constexpr const char* InfrastructureConfigPath = "BasicModuleConfig/InfrastructureConfig";
  // Where the build lays the tables that fill the settings, below the folder in which it runs.
  static constexpr const char* TablesFolder = "Assets/Resources/BasicModuleConfig/Velmora";

  std::string ConfigType;       // "debug" for development builds
  std::string ConfigUrl;        // of the remote configuration tables
  std::string CmsUrl;           // of the remote content tables
  std::string ContentUrl;       // of the host of pictures and other content, without a slash at its end
  std::string ABRequestUrl;     // of the A/B test's assignments
  std::string ABSendActionUrl;  // of its reports
  std::string ABSecret;         // signs its requests
  std::string EsUrl;            // of the collection server
  std::string EsSecret;
  std::string GameServerUrl;  // of the game server, without a slash at its end
  std::string StoreKey;       // encrypts the store of the client services: 32 printable ASCII characters
  std::string StoreIv;        // and its initial vector: 16
  std::string FlurryKey;
  int ConsoleLogType = 0;  // 0: the console shows everything, 1: faults, 2: nothing
  std::string AppsFlyerKey;
  std::string AppleId;
  std::string AdSdkKey;          // of the advert service: 86 letters, digits, "_" and "-"
  std::string AdEventUrl;        // of the collection of advert events, without a slash at its end
  std::string AdEventKey;        // encrypts them: 16 ASCII characters
  std::string AdRiskUrl;         // of the service that knows bad ad traffic, without a slash at its end
  std::string AdNetworkGameId;   // the game's number at one of the networks: 7 digits
  std::string PrivacyPolicyUrl;  // an address, or a page in assets/pages; without both nobody is asked to agree
  std::string TermsOfServiceUrl;
  std::string LevelStoreUrl;  // for the level editor: of the folder of unreleased level files

  static void Describe(Engine::TypeBuilder<InfrastructureConfig>& type);

  // For the build only. Fills the settings from the table of the platform and the kind of build, below the folder
  // in which the build runs.
  void SetRuntimeSettings(bool isDebug, const std::string& platform);
  // Removes those tables, so that they do not ship.
  static void DeleteConfigCsv();
};

}  // namespace Framework
