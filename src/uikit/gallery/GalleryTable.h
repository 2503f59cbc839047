#pragma once

#include <memory>
#include <set>
#include <vector>

#include "engine/text/TextView.h"
#include "framework/list/UITableView.h"
#include "uikit/resource/ViewTemplateResource.h"

namespace UiKit {

// Fills the table view of its node with rows, and writes down which ones the table says are shown.
class GalleryTable : public Engine::Component {
 public:
  void OnStart() override;
  void OnLateUpdate() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<GalleryTable>& type);

 private:
  struct Row {
    Framework::UiTableViewCell* Cell;
    bool IsShown = false;
  };

  void AddRow(int index);
  void ShowRows();

  std::unique_ptr<ViewTemplateResource> _template;  // of a row
  Engine::Ref<Engine::TextView> _text;
  int _count = 0;
  Framework::UITableView* _table = nullptr;
  std::vector<Row> _rows;
  std::set<int> _shown;
};

}  // namespace UiKit
