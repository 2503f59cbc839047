/*
 * Makes a playable copy of a scene's video beside the fetched file, under a name in which "opv"
 * becomes "video". HasPlayable calls the decoding only when that copy is missing. The decoding
 * writes to a ".part" file and renames it at the end, so the final name never stands for a
 * half-written video.
 */
#include "story/core/files/StoryVideo.h"

#include <array>
#include <filesystem>
#include <mutex>
#include <stdexcept>

#include "engine/base/Log.h"
#include "story/core/MainStoryLog.h"
#include "uikit/download/AbFileStream.h"
#include "uikit/helpers/PaintUtils.h"

namespace Story {

namespace fs = std::filesystem;
using Foundation::FileMode;
using UiKit::AbFileStream;

namespace {

// The scene's id, which the name begins with.
std::string DigitsIn(const std::string& name) {
  const size_t start = name.find_first_of("0123456789");
  if (start == std::string::npos) return "";
  // Digits that run to the end of the name make the length huge, and substr cuts it there.
  return name.substr(start, name.find_first_not_of("0123456789", start) - start);
}

}  // namespace

std::string StoryVideo::PlayablePath(const std::string& videoPath) {
  const fs::path path(videoPath);
  std::string name = path.filename().string();
  for (size_t at = 0; (at = name.find("opv", at)) != std::string::npos;) name.replace(at, 3, "video");
  return path.parent_path() / name;
}

void StoryVideo::DoDecodeVideo(const std::string& videoPath) {
  static std::mutex one;
  // Two threads decoding the same video would write into the same ".part" file.
  const std::lock_guard lock(one);
  const std::string copy = PlayablePath(videoPath);
  const std::string unfinished = copy + ".part";
  {
    // The key comes from the first digits of the file's name, "101" for "101_opv.mp4", so a
    // renamed file would get another key.
    const uint8_t key = UiKit::PaintUtils::GetHashByte(DigitsIn(fs::path(videoPath).stem().string()));
    AbFileStream from(videoPath, key, FileMode::Open, UiKit::FileAccess::Read);
    AbFileStream to(unfinished, 0, FileMode::Create);
    std::array<char, 1 << 16> piece;
    while (const size_t count = from.Read(piece)) to.Write(std::span(piece).first(count));
  }
  // Both streams have left their block, so they are closed before the file moves.
  fs::rename(unfinished, copy);
}

bool StoryVideo::HasPlayable(const std::string& videoPath) {
  std::error_code ignored;
  const std::string copy = PlayablePath(videoPath);
  if (!fs::exists(copy, ignored)) {
    MainStoryLog::Guard("The video " + videoPath + " cannot be unscrambled", [&] { DoDecodeVideo(videoPath); });
  }
  // On an error file_size returns a huge number, so the error code has to be asked too.
  return fs::file_size(copy, ignored) > 0 && !ignored;
}

}  // namespace Story
