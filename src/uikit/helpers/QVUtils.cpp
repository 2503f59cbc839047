/*
 * Gathers helpers that share no state: queries to the device, cache paths, Base64 files, short
 * texts and numbers, and work on sprites and boxes. The file helpers throw inside
 * LogManager::Guard, so a failure ends as a log entry and an empty or false answer instead of
 * reaching the caller.
 */
#include "uikit/helpers/QVUtils.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/draw/CanvasBox.h"
#include "foundation/data/Crypto.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/threading/NetworkUtils.h"
#include "uikit/helpers/LogModules.h"

namespace UiKit {

using Engine::Vec2;
using Foundation::Crypto;
using Foundation::LogManager;

// --- The device

int QVUtils::GetAndroidOSVersionCode() { return Foundation::QVFAppInfo::GetAndroidSDKAPILevel(); }

bool QVUtils::IsNetworkAvailable() { return Foundation::NetworkUtils::IsNetworkAvailable(); }

// --- Files

std::string QVUtils::CacheFolderPath() { return (Engine::Folders::Cache() / "imgCache").string(); }

std::string QVUtils::GetCacheFilePath(std::string_view fileName) {
  return (std::filesystem::path(CacheFolderPath()) / fileName).string();
}

std::optional<std::string> QVUtils::GetFileNameFromUrl(std::string_view url) {
  if (url.empty()) return std::nullopt;
  // Without a slash rfind gives npos, and adding 1 wraps to 0, so the whole text is the name. A
  // url that ends in a slash gives an empty name, not nullopt.
  return std::string(url.substr(url.rfind('/') + 1));
}

std::string QVUtils::EncodeBinaryToBase64(const std::string& filePath) {
  // Stays outside the guarded call, so that it is still there, and empty, when the read throws.
  std::string text;
  LogManager::Guard("EncodeBinaryToBase64 failed", LogModules::BellwortUtils, Foundation::FatalLevel::P2, [&] {
    const auto content = Engine::Files::ReadText(filePath);
    if (!content) throw std::runtime_error(filePath + " cannot be read");
    text = Crypto::ToBase64(*content);
  });
  return text;
}

bool QVUtils::DecodeBase64ToBinary(std::string_view base64String, const std::string& binaryFilePath) {
  return LogManager::Guard("DecodeBase64ToBinary failed", LogModules::BellwortUtils, Foundation::FatalLevel::P2, [&] {
    if (!Engine::Files::WriteSafely(binaryFilePath, Crypto::FromBase64(base64String))) {
      throw std::runtime_error(binaryFilePath + " cannot be written");
    }
  });
}

// --- Texts and numbers

std::string QVUtils::numBetween(int num, const std::vector<int>& bounds) {
  if (bounds.empty()) return {};
  // The bounds must rise, as the first one above the number ends the span. With 10, 20 and 50, the
  // number 20 finds 50 and gives "20~50": a bound belongs to the span it opens.
  const auto above = std::ranges::find_if(bounds, [num](int bound) { return num < bound; });
  // Must come before above - 1 is read, which would lie in front of the list.
  if (above == bounds.begin()) return "<" + std::to_string(bounds.front());
  const std::string below = std::to_string(*(above - 1));
  return above == bounds.end() ? below + "+" : below + "~" + std::to_string(*above);
}

int QVUtils::Calculate2DecimalProgress(int progressCount, int total) {
  if (progressCount <= 0) return 0;
  // Also catches a total of zero or less, so the division below never meets one.
  if (progressCount >= total) return 100;
  // The product is 64 bits wide, as an int would overflow beyond about 21 million. Rounding down
  // keeps 999 of 1000 at 99, and the lower bound lifts 1 of 1000 from 0 to 1.
  return std::max(static_cast<int>(int64_t{progressCount} * 100 / total), 1);
}

std::string QVUtils::UpperCamelToUnderline(std::string_view originStr) {
  std::string text;
  for (const char letter : originStr) {
    const bool isUpper = letter >= 'A' && letter <= 'Z';
    // No underscore goes in front of the first letter, but each later capital gets its own:
    // "UserID" becomes "user_i_d".
    if (isUpper && !text.empty()) text += '_';
    text += isUpper ? static_cast<char>(letter - 'A' + 'a') : letter;
  }
  return text;
}

std::string QVUtils::SignRequest(std::string_view key, std::string_view content) {
  // Read once, because the time that is sent must be the one that is signed. The signed text has
  // no comma between time and content.
  const std::string time = std::to_string(Foundation::DateTimeUtils::GetCurrentTimestamp());
  return time + "," + Crypto::HmacSha256(time + std::string(content), key);
}

// --- Scene objects

Engine::Sprite::Ptr QVUtils::CreateSprite(std::string_view path, const Engine::Insets& border) {
  const auto whole = Engine::Sprite::Find(path);
  if (!whole) return nullptr;
  // A copy takes the border, so that the sprite found by Find keeps its own slice for other users.
  auto sprite = std::make_shared<Engine::Sprite>(*whole);
  sprite->Slice = border;
  return sprite;
}

void QVUtils::SetPivotAndPos(Engine::Node* node, Vec2 pivot) {
  auto* box = node ? node->Get<Engine::CanvasBox>() : nullptr;
  // A pivot that is already there, but for rounding, needs no move.
  if (!box || Vec2::Distance(box->Pivot(), pivot) < 1e-5f) return;
  const Vec2 corner = box->WorldCorners()[0];
  box->SetPivot(pivot);
  // The new pivot shifts the box around its node, and the node moves back by the same amount. For
  // an unscaled box 100 wide, going from pivot 0 to 0.5 puts the left corner 50 further left, so
  // the node moves 50 right.
  node->SetWorldPosition(node->WorldPosition() + corner - box->WorldCorners()[0]);
}

}  // namespace UiKit
