#pragma once

#include <filesystem>
#include <memory>
#include <mutex>

#include "Canvas.h"

struct FT_LibraryRec_;
struct FT_FaceRec_;

// The colour emoji font, whose glyphs are pictures of one fixed size. May be used by several threads.
class EmojiFont {
 public:
  explicit EmojiFont(const std::filesystem::path& file);
  ~EmojiFont();

  // The glyph, cropped to its ink.
  Canvas Draw(uint32_t codePoint);

 private:
  std::mutex _lock;
  FT_LibraryRec_* _library = nullptr;
  FT_FaceRec_* _face = nullptr;
};
