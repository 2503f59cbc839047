#pragma once

#include <typeinfo>

#include "engine/base/Tracked.h"
#include "foundation/threading/CoroutineUtil.h"
#include "uikit/events/EventHandlers.h"
#include "uikit/events/IShareEventListener.h"

namespace UiKit {

// Callbacks and listeners of one kind, under one roof.
template <class... Data>
class EventAudience {
 public:
  using Callback = Engine::Delegate<void(Data...)>;
  using Listener = IShareEventListener<Data...>;

  // False when an equal one is there already.
  bool Subscribe(const Callback& callback) { return _actions.Add(callback, callback); }
  bool Subscribe(Listener* listener) { return _listeners.Add(CallOf(listener), listener); }
  bool UnSubscribe(const Callback& callback) { return _actions.Remove(callback); }
  bool UnSubscribe(Listener* listener) { return _listeners.Remove(CallOf(listener)); }

 protected:
  void RaiseAll(const std::string& eventName, const HandlerFilter& filter, const Data&... data) {
    _actions.Raise(eventName, filter, data...);
    _listeners.Raise(eventName, filter, data...);
  }
  void ClearAll() {
    _actions.Clear();
    _listeners.Clear();
  }

 private:
  static Callback CallOf(Listener* listener) {
    if (!listener) return nullptr;
    const auto* tracked = dynamic_cast<const Engine::Tracked*>(listener);
    return {[listener](Data... data) { listener->OnEventRaise(std::move(data)...); },
            listener,
            {},
            tracked ? tracked->Life() : nullptr};
  }

  EventHandlers<Data...> _actions;
  EventHandlers<Data...> _listeners;
};

// An event that features hold or find by its name (see QVEvent). ShareEvent<> carries nothing, ShareEvent<T> a value.
// Newest handlers hear first; one that throws is reported and never called again. Main thread only.
template <class... Data>
class ShareEvent;

template <>
class ShareEvent<> : public Engine::Tracked, public EventAudience<> {
 public:
  explicit ShareEvent(std::string name = {}) : _name(std::move(name)) {}

  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }

  // The type of the value that it carries, or null.
  virtual const std::type_info* GetDataType() const { return nullptr; }
  virtual void Clear() { ClearAll(); }

  void Raise(const HandlerFilter& filter = nullptr) { RaiseAll(_name, filter); }

 private:
  std::string _name;
};

// Those who want no value hear it too, before the others.
template <class T>
class ShareEvent<T> : public ShareEvent<>, public EventAudience<T> {
 public:
  using ShareEvent<>::ShareEvent;
  using ShareEvent<>::Subscribe;
  using ShareEvent<>::UnSubscribe;
  using EventAudience<T>::Subscribe;
  using EventAudience<T>::UnSubscribe;

  const std::type_info* GetDataType() const override { return &typeid(T); }
  void Clear() override {
    ShareEvent<>::Clear();
    EventAudience<T>::ClearAll();
  }

  void Raise(const T& data, const HandlerFilter& filter = nullptr) {
    ShareEvent<>::Raise(filter);
    EventAudience<T>::RaiseAll(Name(), filter, data);
  }
  void DelayRaise(float second, T data) {
    Foundation::CoroutineUtil::DispatchAfter(second, Engine::Bind(this, [this, data] { Raise(data); }));
  }
};

}  // namespace UiKit
