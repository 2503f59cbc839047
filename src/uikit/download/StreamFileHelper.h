#pragma once

#include <map>
#include <string>

namespace UiKit {

struct StreamFileConfig {
  std::map<std::string, std::string> MainStory;  // the address of each file that ships with the game, by its key
};

// Which of the files that features download have shipped with the game.
class StreamFileHelper {
 public:
  static const StreamFileConfig& GetConfig();  // read once
};

}  // namespace UiKit
