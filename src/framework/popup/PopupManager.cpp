/*
 * Opens popups from their templates or from a pool of closed ones, and keeps the open ones in one
 * stack. A push puts the entry on top, initialises and shows it, then hides the one below where
 * that allows it. A pop takes the entry off the stack before hiding it, then runs its close action
 * and pools or destroys it. Hooks and listeners may push or pop in the middle of either, so the
 * steps hold copies of entries and look at the stack again after such calls.
 */
#include "framework/popup/PopupManager.h"

#include <algorithm>
#include <stdexcept>

#include "engine/asset/Catalogue.h"
#include "engine/base/GameTime.h"
#include "engine/draw/CanvasBox.h"
#include "engine/input/BoxArea.h"
#include "engine/input/SecondClickGuard.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "foundation/log/LogManager.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

using Engine::Action;
using Engine::ComponentClass;
using Engine::InputLayer;
using Engine::Node;

namespace {

// Stays on the popup's node so that Take can tell whether a pooled popup has the wanted template
// and still fits the screen.
struct MadeFor : Engine::Component {
  Engine::Vec2 Screen = LayoutControl::GetScreenSize();  // its views take their places once
  std::string Name;                                      // of its template
};

void SetInputLayer(Node& popup, InputLayer layer) {
  if (popup.Get<Engine::ScreenBox>() || popup.GetInputLayer() == layer) return;
  popup.SetInputLayer(layer);
  for (const auto* area : popup.GetAllInChildren<Engine::BoxArea>(true)) area->Owner()->SetInputLayer(layer);
}

void ShowIfUncovered(const auto& stack, const auto& entry) {
  // The view is tested first, so an empty entry, which stands for no popup, ends here before its
  // null pointer is used.
  const bool isOnTop = entry.View && !stack.empty() && stack.back() == entry;
  if (isOnTop && entry.Popup->GetViewStatus() == ViewStatus::DidDisAppear) entry.Popup->ShowView(false, false, nullptr);
}

}  // namespace

PopupManager& PopupManager::Instance() {
  // Created once and not deleted, so it is still there while other static objects are destroyed at
  // exit.
  static PopupManager& manager = *new PopupManager;
  return manager;
}

void PopupManager::Init(ITemplatePathProvider* pathProvider) {
  _pathProvider = pathProvider;
  _popupStack.clear();
  _popupPool.clear();
}

PopupManager::Entry PopupManager::Take(const std::string& name) {
  // Entries whose view is gone are dropped, and those laid out for another screen size are
  // destroyed. The search below relies on this, as it reads the view of each remaining entry.
  std::erase_if(_popupPool, [](const Entry& entry) {
    if (!entry.View) return true;
    Node* node = entry.View->Owner();
    if (node->Get<MadeFor>()->Screen == LayoutControl::GetScreenSize()) return false;
    node->Destroy();
    return true;
  });
  const auto kept = std::find_if(_popupPool.begin(), _popupPool.end(),
                                 [&](const Entry& entry) { return entry.View->Owner()->Get<MadeFor>()->Name == name; });
  if (kept == _popupPool.end()) return Create(name);
  // Copied before the erase, which makes the iterator invalid.
  const Entry entry = *kept;
  _popupPool.erase(kept);
  return entry;
}

PopupManager::Entry PopupManager::Create(const std::string& name) {
  if (!_popupParent) {
    _popupParent = Node::Create("PopupParent");
    _popupParent->Keep();
  }
  if (!_pathProvider) throw std::logic_error("The popup stack was not set up");
  constexpr std::string_view Store = "Assets/AddressableResources/";
  std::string path = _pathProvider->GetTemplatePath(name);
  // A path "Assets/AddressableResources/ui/Quit" becomes "ui/Quit"; one without the prefix stays
  // as it is.
  if (path.starts_with(Store)) path.erase(0, Store.size());
  Node* node = Engine::Catalogue::Create(path, _popupParent.Get());
  if (!node) throw std::runtime_error("There is no template " + path + " for " + name);
  const ComponentClass* popupClass = Engine::ComponentTypes::Find(name);  // the template decides where there is none
  for (Engine::Component* component : node->Components()) {
    // With a registered class only a component of exactly that class will do; otherwise the first
    // one that is a popup is taken.
    const bool isWanted = !popupClass || &component->Class() == popupClass;
    auto* popup = isWanted ? dynamic_cast<IPopupInternal*>(component) : nullptr;
    if (!popup) continue;
    node->AddComponent<MadeFor>()->Name = name;
    node->AddComponent<Engine::SecondClickGuard>();
    return {popup, component};
  }
  node->Destroy();
  throw std::runtime_error("The template " + path + " has no " + name);
}

void PopupManager::Push(std::string_view popupName, const PopupParam& param, Action popupCloseAction) {
  const Entry entry = Take(std::string(popupName));
  // The top entry is called next, so it has to be one whose view still exists.
  ForgetGone();
  Entry previous;
  if (!_popupStack.empty() && _popupStack.back().Popup->CanBeAutoDeactive()) previous = _popupStack.back();
  _popupStack.push_back(entry);
  ResetSortingOrder();  // before any hook runs, which may push further ones
  try {
    entry.Popup->Init(param, std::move(popupCloseAction));
  } catch (...) {
    // A popup that fails to initialise must not stay on top, where it would keep touches from
    // those below. The caller still gets the exception.
    std::erase(_popupStack, entry);
    if (entry.View) entry.View->Owner()->Destroy();
    throw;
  }
  if (!IsOnStack(entry)) return;  // its hook has closed it
  // False when another popup was popped in this same frame or when the one below is about to be
  // hidden, since one popup then takes the place of another.
  const bool fadesCover = Engine::GameTime::Frame() != _latestPopFrameCount && !previous.Popup;
  entry.Popup->ShowView(true, fadesCover, [this, entry] {
    // Closes those below once this one is shown, where it does not tolerate others under it.
    if (entry.View && !entry.Popup->CanBeOnTopOfOtherPopup()) PopAllBut(1);
  });
  // The show hook may have closed either of the two, so both are looked up again before the lower
  // one is hidden.
  if (previous.View && IsOnStack(previous) && IsOnStack(entry)) previous.Popup->HideView(false, false, nullptr);
  ShowIfUncovered(_popupStack, previous);  // its hook may have closed the new one
  ResetMaskLayers();
  _pushPopupListener(entry.Popup);
}

void PopupManager::Pop(IPopup* popup) {
  for (size_t i = _popupStack.size(); i-- > 0;) {
    if (_popupStack[i].Popup == popup) return PopAt(i);
  }
}

void PopupManager::Pop(const ComponentClass& popupClass) {
  // The loop reads the class through the view, which must therefore exist.
  ForgetGone();
  for (size_t i = _popupStack.size(); i-- > 0;) {
    if (&_popupStack[i].View->Class() == &popupClass) return PopAt(i);
  }
}

// The entry is passed as a copy, because PopStep erases the element from the vector and goes on
// using the entry afterwards.
void PopupManager::PopAt(size_t index) { PopStep(Entry(_popupStack[index]), index + 1 == _popupStack.size()); }

void PopupManager::PopStep(const Entry& entry, bool isStackTop) {
  _popPopupListener(entry.Popup);
  ForgetGone();
  Entry next;
  if (isStackTop && _popupStack.size() >= 2) {
    const Entry& below = _popupStack[_popupStack.size() - 2];
    if (below.Popup->CanBeAutoDeactive()) next = below;
  }
  _latestPopFrameCount = Engine::GameTime::Frame();
  std::erase(_popupStack, entry);
  if (!entry.View) return;
  const Action finish = [this, entry] { FinishStep(entry); };
  const ViewStatus status = entry.Popup->GetViewStatus();
  // In these two states there is no hide to wait for, so the popup is switched off and finished at
  // once. Otherwise HideView gets the finishing step as its callback.
  if (status == ViewStatus::DidDisAppear || status == ViewStatus::OnInit) {
    entry.View->Owner()->SetActive(false);
    finish();
  } else {
    entry.Popup->HideView(true, !next.Popup, finish);
  }
  ShowIfUncovered(_popupStack, next);  // the close action may have pushed another one, and below that it stays hidden
  ResetMaskLayers();
}

void PopupManager::FinishStep(const Entry& entry) {
  // The name is read before Finish and the close action, after which the view may no longer exist.
  const std::string name = entry.View->Class().Name;
  entry.Popup->Finish();
  // The guard wraps the close action so that the pooling or destroying below still follows when it
  // throws.
  Foundation::LogManager::Guard("Push<" + name + "> CloseAction执行异常", "Popup", Foundation::FatalLevel::P2,
                                [&] { entry.Popup->InvokeCloseAction(); });
  if (!entry.View) return;
  if (entry.Popup->CanBeReusable()) {
    _popupPool.push_back(entry);
  } else {
    entry.View->Owner()->Destroy();
  }
}

void PopupManager::PopAllBut(size_t reserve) {
  ForgetGone();
  // Closing changes the stack, so the loop runs over a copy, from the bottom. With 3 open and a
  // reserve of 1 it closes indexes 0 and 1 and keeps the top. Adding the reserve to the index
  // avoids an unsigned underflow when fewer are open than reserved.
  const std::vector<Entry> stack = _popupStack;
  for (size_t i = 0; i + reserve < stack.size(); ++i) {
    // Closing one may have closed others.
    if (IsOnStack(stack[i])) PopStep(stack[i], i + 1 == stack.size());
  }
}

bool PopupManager::CanFitAnew() const {
  return std::ranges::all_of(_popupStack, [](const Entry& entry) { return !entry.View || entry.Popup->CanFitAnew(); });
}

void PopupManager::FitAnew() {
  // Runs over a copy, so that a popup which opens or closes another one here does not invalidate
  // the iteration.
  for (const Entry& entry : std::vector(_popupStack)) {
    if (entry.View) entry.Popup->FitAnew();
  }
}

bool PopupManager::IsOnStack(const Entry& entry) const {
  return std::find(_popupStack.begin(), _popupStack.end(), entry) != _popupStack.end();
}

void PopupManager::ForgetGone() {
  std::erase_if(_popupStack, [](const Entry& entry) { return !entry.View; });
}

void PopupManager::ResetSortingOrder() {
  // The order starts again only when the new popup is alone. Three pushes in a row get 1, 2 and 3;
  // if the third is popped, the next one gets 4, still above those that remain.
  if (_popupStack.size() == 1) _curTopLayerOrder = OriginalLayerOrder;
  ++_curTopLayerOrder;
  auto* group = _popupStack.back().View->Owner()->GetOrAdd<Engine::SortingGroup>();
  group->SetLayer(Engine::DrawLayer::Ui);
  group->SetOrder(_curTopLayerOrder);
}

void PopupManager::ResetMaskLayers() {
  ForgetGone();
  for (const Entry& entry : _popupStack) {
    SetInputLayer(*entry.View->Owner(), entry == _popupStack.back() ? InputLayer::Default : InputLayer::IgnoreRaycast);
  }
}

}  // namespace Framework
