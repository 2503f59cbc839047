#pragma once

#include <string>

#include "engine/base/Tracked.h"
#include "engine/base/Vec2.h"

namespace Engine {
class CanvasBox;
class Node;
}  // namespace Engine

namespace UiKit {

enum class ScreenStyleTypeEnum { Default = 0, LongScreen = 1, Notch = 2, Pad = 3 };

// What canvas screens lay themselves out by: the size that they are designed for, and that of the visible canvas, which
// is the box of the object "UIRoot" or else what a ScreenBox would have. Sizes are canvas units; all are 0 until Init.
class _Global {
 public:
  static constexpr float DesignPhoneHeight = 1920;
  static constexpr float DesignPhoneWidth = 1080;
  static constexpr float DesignPadHeight = 2048;
  static constexpr float DesignPadWidth = 1536;
  static constexpr float DesignHeight = DesignPhoneHeight;
  static constexpr float DesignWidth = DesignPhoneWidth;

  static inline bool IsPad = false;  // a build for tablets sets it

  // Looks for the canvas. Whoever brings another "UIRoot" calls it again.
  static void Init();

  static Engine::Vec2 CanvasSize();  // as the window is now
  static float CanvasWidth() { return CanvasSize().X; }
  static float CanvasHeight() { return CanvasSize().Y; }

  // Margins that notches and bars of the system cover. SafeTop is the part of it that views keep free.
  static float SafeTop() { return CanvasHeight() * SafeTopRatio(); }
  static float SafeTopOriginal() { return CanvasHeight() * SafeTopRatioOriginal(); }
  static float SafeBottom() { return CanvasHeight() * SafeBottomRatio(); }
  static float SafeTopRatio() { return SafeTopRatioOriginal() * 0.6f; }
  static float SafeTopRatioOriginal();
  static float SafeBottomRatio();

  static float GetScrollViewBottomOffset() { return SafeBottom() + 144; }
  static float GetPhoneNormalizeXScale() { return CanvasWidth() / DesignPhoneWidth; }
  static float GetPhoneNormalizeYScale() { return CanvasHeight() / DesignPhoneHeight; }
  static bool IsLongScreen() { return CanvasHeight() / CanvasWidth() > 1.86f; }
  static bool IsDoubleLongScreen() { return CanvasHeight() / CanvasWidth() >= 2; }
  static bool IsNotch() { return SafeTop() > 5; }
  static ScreenStyleTypeEnum GetScreenStyleTypeEnum();
  static float GetMRecADHeight();  // of a square advert

  // The host of the game's content, and the folder of what ships with it.
  static const std::string& resRoot();
  static bool isLocal() { return !resRoot().starts_with("http"); }
  static std::string DataPath();

  // A frame of more milliseconds takes no clicks.
  static constexpr float reject_click_maxcost = 100;

  static const std::string& Identifier() { return _identifier; }
  static const std::string& ProductName() { return _productName; }

 private:
  static inline bool _isInited = false;
  static inline Engine::Ref<Engine::CanvasBox> _root;
  static inline std::string _identifier;
  static inline std::string _productName;
};

}  // namespace UiKit
