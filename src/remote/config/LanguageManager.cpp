/*
 * Serves texts from two dictionaries, one in the device's language and one in English. Each public
 * lookup calls LoadLanguageDic first, which fills both from the provider's rows once the
 * configuration is ready; an id without an entry gets the caller's default.
 */
#include "remote/config/LanguageManager.h"

#include "engine/base/Invariant.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/config/CmsLanguageRawMeta.h"
#include "remote/config/QVAuspex.h"

namespace Remote {

using namespace Engine;

std::string LanguageManager::GetTextWithId(int32_t id, const std::string& defaultValue,
                                           const std::vector<std::string>& inserts) {
  LoadLanguageDic();
  const auto found = _languageDic.find(id);
  std::string text = found == _languageDic.end() ? defaultValue : found->second;
  for (size_t i = 0; i < inserts.size(); ++i) {
    // Inserts also go into a default text. They are applied one after the other, so a "{1}" inside
    // the first insert is replaced by the second.
    text = Invariant::Replace(std::move(text), "{" + std::to_string(i) + "}", inserts[i]);
  }
  return text;
}

std::string LanguageManager::GetEnTextWithId(int32_t id, const std::string& defaultValue) {
  LoadLanguageDic();
  const auto found = _enDic.find(id);
  return found == _enDic.end() ? defaultValue : found->second;
}

bool LanguageManager::IsEnglish() {
  LoadLanguageDic();
  return _isEnglish;
}

std::vector<std::string> LanguageManager::AllTexts() {
  LoadLanguageDic();
  std::vector<std::string> texts;
  for (const auto& [id, text] : _languageDic) texts.push_back(text);
  return texts;
}

void LanguageManager::LoadLanguageDic() {
  // A filled _languageDic is the mark that loading is done, which is why clearing it is enough to
  // read anew. While it stays empty, each lookup tries again.
  if (!_languageDic.empty() || !QVAuspex::Instance().IsInitializeFinished()) return;
  const std::string language = Foundation::QVFAppInfo::GetSystemLanguageInTwoLetterCode();
  // Set before the provider is checked, so IsEnglish follows the device even without a provider.
  _isEnglish = CmsLanguageRawMeta::IsEnglish(language);
  if (!_cmsProvider) return;
  for (const CmsLanguageRawMeta* row : _cmsProvider()) {
    // A row without a text in this language gets no entry, so its lookup gives the default.
    if (const auto& text = row->GetContent(language)) {
      _languageDic[row->TextId] = Invariant::Replace(Invariant::Replace(*text, "\\m", "\n"), "^", ",");
    }
    if (row->en) _enDic[row->TextId] = *row->en;
  }
}

}  // namespace Remote
