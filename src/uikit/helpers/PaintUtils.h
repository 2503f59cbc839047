#pragma once

#include <cstdint>
#include <memory>
#include <string_view>
#include <utility>
#include <vector>

namespace UiKit {

struct DownloadItem;

// Helpers for the story's files.
class PaintUtils {
 public:
  // The key under which the files that belong to the text are scrambled. What is packed must be packed with it.
  static uint8_t GetHashByte(std::string_view str);

  static void AddNotNullItem(std::vector<std::shared_ptr<DownloadItem>>& list, std::shared_ptr<DownloadItem> item) {
    if (item) list.push_back(std::move(item));
  }
};

}  // namespace UiKit
