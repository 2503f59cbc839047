/*
 * Passes a leaf's coming change to the change manager that its root holds, and drops it for leaves
 * numbered 0 or while the root has none.
 */
#include "framework/data/attributes/AttrLeaf.h"

#include "framework/data/attributes/AttrChangeManager.h"
#include "framework/data/attributes/AttrNode.h"

namespace Framework {

void AttrLeaf::RecordChange(AttrValue from, AttrValue to) {
  if (Number() == 0) return;
  if (auto* changes = Owner()->Changes()) changes->AddChangeRecord(*this, std::move(from), std::move(to));
}

void AttrLeaf::KeepEntries() {
  if (Number() == 0) return;
  if (auto* changes = Owner()->Changes()) changes->KeepEntries(*this);
}

}  // namespace Framework
