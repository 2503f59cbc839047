/*
 * Compares and swaps the player's copy of a shipped file by size and date stamps, without reading
 * contents to compare them. Prepare does the work that needs room, into a ".next" file; Replace
 * then only renames it over the copy.
 */
#include "story/core/files/ShippedCopy.h"

#include "engine/base/Files.h"
#include "engine/web/WebCall.h"
#include "story/core/files/StoryVideo.h"

namespace Story {

namespace fs = std::filesystem;

ShippedCopy::Stamp ShippedCopy::Stamp::Of(const fs::path& file) {
  std::error_code missing;
  const auto date = fs::last_write_time(file, missing);
  if (missing) return {};
  // If the size cannot be had, the library's error value casts to -1, the mark of a missing file.
  return {static_cast<int64_t>(fs::file_size(file, missing)), date.time_since_epoch().count()};
}

ShippedCopy::ShippedCopy(const FileRequest& file)
    : _shipped(Engine::PathOf(file.StreamUrl)), _own(file.Path), _next(file.Path + ".next") {}

bool ShippedCopy::IsOld(const Stamp& shippedBefore) const {
  const Stamp shipped = Shipped();
  const Stamp own = Stamp::Of(_own);
  if (shipped.Size < 0 || own.Size < 0 || own == shipped) return false;
  // With 100 bytes shipped before and a copy of 100, any change of the shipped stamp makes it old,
  // even if the copy's date is later.
  const bool isOfBefore = own.Size == shippedBefore.Size;  // then its own date is that of the copying
  return isOfBefore ? shipped != shippedBefore : shipped.Date > own.Date;
}

bool ShippedCopy::Prepare() const {
  if (Stamp::Of(_next) == Shipped()) return true;  // before a kill
  const auto content = Engine::Files::ReadText(_shipped);
  if (!content || !Engine::Files::WriteSafely(_next, *content)) return false;
  std::error_code error;
  // With the shipped date the stamps become equal, which tells a finished ".next" from one cut
  // short, and a replaced copy from an old one.
  fs::last_write_time(_next, fs::last_write_time(_shipped, error), error);
  return !error;
}

void ShippedCopy::Replace() const {
  std::error_code ignored;
  const fs::path playable = StoryVideo::PlayablePath(_own);
  // Removed before the rename: a kill in between leaves the old copy still to be replaced, not a
  // new one beside a stale playable video.
  if (playable != _own) fs::remove(playable, ignored);  // it is made anew when it is due
  fs::rename(_next, _own, ignored);
}

void ShippedCopy::Forget() const {
  std::error_code ignored;
  fs::remove(_next, ignored);
}

void ShippedCopy::Delete() const {
  std::error_code ignored;
  fs::remove(_own, ignored);
}

}  // namespace Story
