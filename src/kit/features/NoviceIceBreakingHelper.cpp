/*
 * Reads the discount of an offer out of the localized text of its tag, so the number follows
 * whatever the text says.
 */
#include "kit/features/NoviceIceBreakingHelper.h"

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "remote/config/LanguageManager.h"

namespace App {

int NoviceIceBreakingHelper::GetBannerDiscount(int tagId) {
  const std::string text = tagId == 0 ? "" : Remote::LanguageManager::Instance().GetTextWithId(tagId, "");
  if (text.empty()) return 0;
  // Takes what stands before the first percent sign: "85% OFF" gives "85". Without a sign, find
  // returns npos and the whole text is tried; if that is no number, it is logged and 0 returned.
  if (const auto percent = Engine::Invariant::ToInt(text.substr(0, text.find('%')))) return *percent;
  Foundation::LogManager::LogFatal("GetBannerDiscount language not rule : " + std::to_string(tagId), nullptr,
                                   "Activity", Foundation::FatalLevel::P3);
  return 0;
}

}  // namespace App
