#pragma once

// The whole game, put together from its layers.
class Layers {
 public:
  // Each layer makes its components known, sets itself behind the interfaces of lower ones and adds to the start of the
  // game. Before anything else runs.
  static void Register();
};
