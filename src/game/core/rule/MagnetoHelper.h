#pragma once

namespace GameCore {

struct RuleContext;

// Pulls equal tiles into the bar until three of them clear.
class MagnetoHelper {
 public:
  static void HandleOneGroup(RuleContext& context);
  static void HandleGroups(RuleContext& context, int count);
};

}  // namespace GameCore
