/*
 * Turns the command line into an Options value, from left to right. A flag is one word and sets a
 * bool; the other options also take the word after them, whatever it looks like. A repeated option
 * overwrites the earlier value.
 */
#include "main/Options.h"

#include <stdexcept>

#include "engine/base/Invariant.h"

namespace Main {

Options Options::Read(const std::vector<std::string>& words) {
  Options options;
  for (size_t i = 0; i < words.size(); ++i) {
    bool* const flag = words[i] == "--offscreen" ? &options.IsOffScreen
                       : words[i] == "--help"    ? &options.IsHelp
                       : words[i] == "--check"   ? &options.IsCheck
                       : words[i] == "--gallery" ? &options.IsGallery
                       : words[i] == "--editor"  ? &options.IsEditor
                       : words[i] == "--batch"   ? &options.IsBatch
                       : words[i] == "--config"  ? &options.IsConfig
                       : words[i] == "--debug"   ? &options.IsDebug
                                                 : nullptr;
    if (flag) {
      *flag = true;
      continue;
    }
    // Comes before the names below are compared, so a closing --script without a file gets the
    // same message as an unknown word.
    if (i + 1 == words.size()) throw std::runtime_error("What does " + words[i] + " mean?");
    const std::string& value = words[i + 1];
    if (words[i] == "--script") {
      options.Script = value;
    } else if (words[i] == "--pictures") {
      options.Pictures = value;
    } else if (words[i] == "--notification") {
      options.Notification = Engine::Invariant::ToInt(value);
      if (!options.Notification) throw std::runtime_error("The id of a notification is a number");
    } else if (words[i] == "--size") {
      const auto sides = Engine::Invariant::Split(value, 'x');
      const int width = Engine::Invariant::ToInt(sides[0]).value_or(0);
      // Taking the last part keeps a value without an x in range: 1080 gives both sides, and the
      // count of parts then refuses it.
      const int height = Engine::Invariant::ToInt(sides.back()).value_or(0);
      if (sides.size() != 2 || width <= 0 || height <= 0) throw std::runtime_error("A size looks like 1080x1920");
      options.Size = {static_cast<float>(width), static_cast<float>(height)};
    } else {
      throw std::runtime_error("What does " + words[i] + " mean?");
    }
    ++i;
  }
  return options;
}

}  // namespace Main
