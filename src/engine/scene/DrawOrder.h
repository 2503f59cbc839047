#pragma once

#include <vector>

namespace Engine {

class Drawn;

// The one order of everything that is drawn and touched: layer, order, place in the tree; groups as units.
class DrawOrder {
 public:
  // All running Drawn components, back to front. Valid until the tree changes.
  static const std::vector<Drawn*>& Now();

  // Counts the orders so far: what depends on the order alone (masks, batches) may be kept while it stands still.
  static unsigned Version();

  // Called by whatever changes the order.
  static void Change();
};

}  // namespace Engine
