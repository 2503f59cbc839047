/*
 * Rebuilds the answer items for each question and keeps one choice among them. A tap runs Select,
 * which updates the looks and tells the callback.
 */
#include "events/survey/UserSurveyCell.h"

#include "engine/scene/Node.h"

namespace Events {

float UserSurveyCell::ShowAnswers(const UserSurveyQuestionMeta& question, Selected selected) {
  for (const auto& item : _items) item->Owner()->Destroy();
  _items.clear();
  _selected = std::move(selected);
  return LayOut(question);
}

UserSurveyBaseChoiceItem& UserSurveyCell::AddItem(const UserSurveyBaseChoiceItem& itemTemplate,
                                                  const std::string& content) {
  Engine::Node* copy = itemTemplate.Owner()->Copy(Owner());
  copy->SetActive(true);
  auto* item = copy->Get<UserSurveyBaseChoiceItem>();
  // The number is the item's place in _items, so LayOut has to add the answers in the question's
  // order: the third gets 2.
  const int answer = static_cast<int>(_items.size());
  item->Init(content, Bind(this, [this, answer] { Select(answer); }));
  _items.emplace_back(item);
  return *item;
}

void UserSurveyCell::Select(int answer) {
  for (size_t i = 0; i < _items.size(); ++i) _items[i]->SetSelected(static_cast<int>(i) == answer);
  _selected(answer);
}

}  // namespace Events
