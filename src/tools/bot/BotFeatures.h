#pragma once

namespace Tools {

class BotFeatures {
 public:
  // Makes the bot's components known, and gives levels their runner and their use of props.
  static void Register();
};

}  // namespace Tools
