#pragma once

#include <string>
#include <unordered_map>
#include <unordered_set>

namespace GameCore {

// Knows which level files are there, shipped or downloaded, without loading them.
class TemplateFileManager {
 public:
  static TemplateFileManager& Instance();

  // The answer is kept.
  bool TemplateFileExist(const std::string& templateId);
  bool TemplateFileExistInResources(const std::string& templateId);
  bool TemplateFileExistInDisk(const std::string& templateId) const;
  void MarkTemplateFileExist(const std::string& templateId) { _exist[templateId] = true; }
  void MarkTemplateFileMissing(const std::string& templateId) { _exist[templateId] = false; }

  // Reads the list of shipped files, once.
  void PrepareResourcesTemplateInfo();
  // Forgets every answer, as a new run of the program would. For tests.
  void Reset();

 private:
  std::unordered_map<std::string, bool> _exist;
  std::unordered_set<std::string> _shipped;
  bool _isPrepared = false;
};

}  // namespace GameCore
