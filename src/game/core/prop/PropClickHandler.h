#pragma once

namespace GameCore {

struct RuleContext;

// One use of a prop from the prop bar. The level tools derive from it to use props that the player does not own.
class PropClickHandler {
 public:
  virtual ~PropClickHandler() = default;
  void OnPropClick(RuleContext& context, int assetId);

 protected:
  virtual bool CanHandle(RuleContext& context, int assetId);
  virtual void PropConsume(RuleContext& context, int assetId);
};

}  // namespace GameCore
