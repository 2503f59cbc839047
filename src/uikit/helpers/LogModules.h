/*
 * Keeps the module tags as constants, so that each is spelled in one place and callers such as
 * TextureUtility pass a name instead of a literal.
 */
#pragma once

#include <string_view>

namespace UiKit {

// Module tags of this layer's entries in the fault log.
struct LogModules {
  static constexpr std::string_view MgrInput = "MgrInput";
  static constexpr std::string_view EventCenter = "";
  static constexpr std::string_view CaptiveWatchDog = "CaptiveWatchDog";
  static constexpr std::string_view CacheImage = "CacheImage";
  static constexpr std::string_view TextureUtility = "TextureUtility";
  static constexpr std::string_view CanvasController = "CanvasController";
  // QVUtils logs its file failures under this tag.
  static constexpr std::string_view BellwortUtils = "BellwortUtils";
  static constexpr std::string_view IconManager = "IconManager";
};

}  // namespace UiKit
