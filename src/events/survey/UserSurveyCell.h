#pragma once

#include <vector>

#include "events/rules/survey/UserSurveyQuestionMeta.h"
#include "events/survey/UserSurveyBaseChoiceItem.h"

namespace Events {

// The answers to a question, from which the player chooses one. They lie below the cell's object.
class UserSurveyCell : public Engine::Component {
 public:
  using Selected = Engine::Delegate<void(int answer)>;

  // selected: told of each choice. Answers how much height they take.
  float ShowAnswers(const UserSurveyQuestionMeta& question, Selected selected);

 protected:
  virtual float LayOut(const UserSurveyQuestionMeta& question) = 0;
  // Shows the answer's content by a copy of the template.
  UserSurveyBaseChoiceItem& AddItem(const UserSurveyBaseChoiceItem& itemTemplate, const std::string& content);
  virtual void Select(int answer);

 private:
  std::vector<Engine::Ref<UserSurveyBaseChoiceItem>> _items;
  Selected _selected;
};

}  // namespace Events
