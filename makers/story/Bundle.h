#pragma once

#include <string>
#include <utility>
#include <vector>

// Files packed into one, in their order: a zip archive that is made in memory.
class Bundle {
 public:
  void Add(std::string name, std::string bytes) { _files.emplace_back(std::move(name), std::move(bytes)); }
  std::string Pack() const;  // the same files give the same bytes

 private:
  std::vector<std::pair<std::string, std::string>> _files;
};
