/*
 * Maps file names to places in the survey folder and refuses names that contain a path.
 */
#include "events/rules/survey/SurveyFiles.h"

#include <filesystem>

#include "foundation/data/FileUtils.h"

namespace Events {

std::optional<std::string> SurveyFiles::PathOf(const std::string& fileName) {
  // The length is explicit because the literal contains a zero character, at which it would
  // otherwise end.
  constexpr std::string_view forbidden("/\\:\0", 4);
  if (fileName.empty() || fileName.front() == '.' || fileName.find_first_of(forbidden) != fileName.npos) return {};
  return Foundation::FileUtils::RootPersistentDataPath() + "/UserSurvey/" + fileName;
}

bool SurveyFiles::Has(const std::string& fileName) {
  const auto path = PathOf(fileName);
  // With an error code, exists answers false instead of throwing.
  std::error_code error;
  return path && std::filesystem::exists(*path, error);
}

}  // namespace Events
