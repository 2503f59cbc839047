#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "foundation/pattern/Singleton.h"

namespace Remote {

class CmsLanguageRawMeta;

// The game's texts by number, in the device's language: LanguageManager::Instance().GetTextWithId(100128, "Play on").
// Until the configuration is ready every text is the caller's. Main thread only.
class LanguageManager : public Foundation::Singleton<LanguageManager> {
 public:
  using CmsProvider = std::function<std::vector<const CmsLanguageRawMeta*>()>;

  void SetCmsProvider(CmsProvider provider) { _cmsProvider = std::move(provider); }

  // inserts: what stands for "{0}", "{1}" and so on: GetTextWithId(100001, "Level {0}", {"12"}).
  std::string GetTextWithId(int32_t id, const std::string& defaultValue, const std::vector<std::string>& inserts = {});
  std::string GetEnTextWithId(int32_t id, const std::string& defaultValue);  // as it stands in the table
  bool IsEnglish();
  std::vector<std::string> AllTexts();  // in the device's language

  // Reads the device's language and the texts anew at the next lookup.
  void ClearAndResetUserData() { _languageDic.clear(); }

 private:
  void LoadLanguageDic();

  bool _isEnglish = true;
  std::unordered_map<int32_t, std::string> _languageDic;
  std::unordered_map<int32_t, std::string> _enDic;
  CmsProvider _cmsProvider;
};

}  // namespace Remote
