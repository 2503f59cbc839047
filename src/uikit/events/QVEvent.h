#pragma once

#include "uikit/events/GlobalVariable.h"

namespace UiKit {

// Events by name, for features that do not know one another:
//   QVEvent::Subscribe<bool>("IsMainStoryScenePageShow", Bind(this, &StoryView::OnPageShow));
// Calls that expect a value throw std::bad_cast when the name was first used without one, or with another type.
class QVEvent {
 public:
  static void Subscribe(const std::string& eventKey, const Engine::Action& onEventRaise) {
    SubscribeTo<>(eventKey, onEventRaise);
  }
  template <class T>
  static void Subscribe(const std::string& eventKey, const Engine::Delegate<void(T)>& onEventRaise) {
    SubscribeTo<T>(eventKey, onEventRaise);
  }

  static void UnSubscribe(const std::string& eventKey, const Engine::Action& onEventRaise) {
    UnSubscribeFrom<>(eventKey, onEventRaise);
  }
  template <class T>
  static void UnSubscribe(const std::string& eventKey, const Engine::Delegate<void(T)>& onEventRaise) {
    UnSubscribeFrom<T>(eventKey, onEventRaise);
  }

  static void Raise(const std::string& eventKey) { EventOf<>(eventKey)->Raise(); }
  template <class T>
  static void Raise(const std::string& eventKey, T data) {
    EventOf<T>(eventKey)->Raise(data);
  }

 private:
  // Shared: the name may go while its event is raised.
  template <class... Data>
  static std::shared_ptr<ShareEvent<Data...>> EventOf(const std::string& key) {
    using Event = ShareEvent<Data...>;
    const auto object = GlobalVariable::Internal_Get<Event>(key).Value;
    return {object, &dynamic_cast<Event&>(*object)};
  }
  template <class... Data>
  static void SubscribeTo(const std::string& key, const Engine::Delegate<void(Data...)>& callback) {
    const auto event = EventOf<Data...>(key);
    if (event->Subscribe(callback)) GlobalVariable::Internal_RefIncrease(*event);
  }
  template <class... Data>
  static void UnSubscribeFrom(const std::string& key, const Engine::Delegate<void(Data...)>& callback) {
    const auto event = EventOf<Data...>(key);
    if (event->UnSubscribe(callback)) GlobalVariable::Internal_RefDecrease(*event);
  }
};

}  // namespace UiKit
