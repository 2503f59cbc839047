/*
 * Opens and closes a panel by switching its whole node on and off. Describe registers both methods
 * by name.
 */
#include "game/view/scene/ExitView.h"

#include "engine/scene/Node.h"

namespace GameView {

void ExitView::Show() { Owner()->SetActive(true); }
void ExitView::OnClockExit() { Owner()->SetActive(false); }

void ExitView::Describe(Engine::TypeBuilder<ExitView>& type) {
  type.Members<&ExitView::Show, &ExitView::OnClockExit>();
}

}  // namespace GameView
