/*
 * Ends a page by hiding its node and then destroying it.
 */
#include "framework/page/UiPageViewCell.h"

#include "engine/scene/Node.h"

namespace Framework {

void UiPageViewCell::Release() {
  Owner()->SetActive(false);
  Owner()->Destroy();
}

}  // namespace Framework
