#pragma once

namespace Tools {

// The editor's versions and limits.
struct Values {
  static constexpr int CurrentLevelDataVersion = 0;
  static constexpr const char* CurrentEditorVersion = "0.1";
  // Of the board on which levels are made, in half-cells.
  static constexpr int SupportMaxPositionX = 17;
  static constexpr int SupportMaxPositionY = 19;
  static constexpr int SupportRevertCommandCount = 30;
};

}  // namespace Tools
