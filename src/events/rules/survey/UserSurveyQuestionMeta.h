#pragma once

#include <string>
#include <vector>

namespace Events {

struct SurveyAnswer {
  std::string Id;
  int Place = 0;     // in the document, whatever the order shown
  std::string Text;  // of a question with pictures for answers: the picture's file name
};

// One question as the survey shows it, its answers in the order drawn for this time.
struct UserSurveyQuestionMeta {
  // The kinds of questions, as documents name them.
  static constexpr const char* Single = "single";             // answers are texts
  static constexpr const char* ImageSingle = "image_single";  // answers are pictures
  static constexpr const char* AttachImage = "attach_image";  // answers are texts under one picture

  int QuestionId = 0;
  std::string Title;
  std::string Type;
  std::string Image;                  // above the answers of AttachImage
  std::vector<SurveyAnswer> Answers;  // at least one
  bool IsBasic = false;               // asks for the player's gender or age

  std::vector<std::string> GetPictures() const;  // file names of all that it shows
};

}  // namespace Events
