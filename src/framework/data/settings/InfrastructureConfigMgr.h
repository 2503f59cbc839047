#pragma once

#include <string>

#include "foundation/pattern/Singleton.h"
#include "framework/data/settings/InfrastructureConfig.h"

namespace Framework {

// Hands out the settings of this build. Init comes early in the start-up, before anyone who reads them.
class InfrastructureConfigMgr : public Foundation::Singleton<InfrastructureConfigMgr> {
 public:
  // Throws when the settings are missing or damaged. The first call reads them; by the next one other threads use them.
  void Init();

  const std::string& RemoteConfigUrl() const { return _config.ConfigUrl; }
  const std::string& RemoteCmsUrl() const { return _config.CmsUrl; }
  const std::string& ContentUrl() const { return _config.ContentUrl; }
  const std::string& ABTestConfigUrl() const { return _config.ABRequestUrl; }
  const std::string& ABTestActionUrl() const { return _config.ABSendActionUrl; }
  const std::string& ABTestSecret() const { return _config.ABSecret; }
  const std::string& EsUrl() const { return _config.EsUrl; }
  const std::string& EsSecret() const { return _config.EsSecret; }
  const std::string& GameServerUrl() const { return _config.GameServerUrl; }
  const std::string& StoreKey() const { return _config.StoreKey; }
  const std::string& StoreIv() const { return _config.StoreIv; }
  const std::string& FlurryKey() const { return _config.FlurryKey; }
  int ConsoleLogType() const { return _config.ConsoleLogType; }
  const std::string& AppsFlyerKey() const { return _config.AppsFlyerKey; }
  const std::string& AppleId() const { return _config.AppleId; }
  const std::string& AdSdkKey() const { return _config.AdSdkKey; }
  const std::string& AdEventUrl() const { return _config.AdEventUrl; }
  const std::string& AdEventKey() const { return _config.AdEventKey; }
  const std::string& AdRiskUrl() const { return _config.AdRiskUrl; }
  const std::string& AdNetworkGameId() const { return _config.AdNetworkGameId; }
  const std::string& PrivacyPolicyUrl() const { return _config.PrivacyPolicyUrl; }
  const std::string& TermsOfServiceUrl() const { return _config.TermsOfServiceUrl; }
  const std::string& LevelStoreUrl() const { return _config.LevelStoreUrl; }
  bool IsDebug() const;

 private:
  InfrastructureConfig _config;
  bool _isRead = false;
};

}  // namespace Framework
