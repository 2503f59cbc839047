#pragma once

#include <string>
#include <vector>

namespace App {

// The mistakes that the checks of the project have found.
class Findings {
 public:
  void Add(std::string mistake) { _mistakes.push_back(std::move(mistake)); }
  // What others may follow from is listed first.
  void AddCause(std::string mistake) { _mistakes.insert(_mistakes.begin(), std::move(mistake)); }
  void Expect(bool isThere, const std::string& where, const std::string& what, const std::string& name) {
    if (!isThere) Add(where + ": there is no " + what + " " + name);
  }
  std::vector<std::string> Take() { return std::move(_mistakes); }

 private:
  std::vector<std::string> _mistakes;
};

}  // namespace App
