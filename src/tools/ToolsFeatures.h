#pragma once

namespace Tools {

class ToolsFeatures {
 public:
  // Makes the components of this folder known and sets the level bot behind the interfaces of lower layers.
  static void Register();
};

}  // namespace Tools
