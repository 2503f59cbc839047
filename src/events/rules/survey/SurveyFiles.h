#pragma once

#include <optional>
#include <string>

namespace Events {

// The surveys' documents and pictures on the device.
class SurveyFiles {
 public:
  // The place of a file that a document or a table names. Nothing for a name that would lead out of the folder.
  static std::optional<std::string> PathOf(const std::string& fileName);
  static bool Has(const std::string& fileName);
  static std::string DocumentName(const std::string& surveyJsonId) { return surveyJsonId + ".json"; }
};

}  // namespace Events
