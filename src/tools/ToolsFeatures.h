#pragma once

namespace Tools {

class ToolsFeatures {
 public:
  // Makes the components of this folder known.
  static void Register();
};

}  // namespace Tools
