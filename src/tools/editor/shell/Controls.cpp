/*
 * Shows the editor's version and takes the typed template id to the DataManager, which loads the
 * template locally or from the server, or saves it. With an empty id the DataManager is not called
 * and CommonResult shows a failure text instead.
 */
#include "tools/editor/shell/Controls.h"

#include "tools/editor/Values.h"
#include "tools/editor/data/DataManager.h"
#include "tools/editor/dialogs/CommonResult.h"
#include "tools/editor/dialogs/ReleaseNote.h"

namespace Tools {

void Controls::Init() { _version->SetText(std::string("v") + Values::CurrentEditorVersion); }

void Controls::LoadLocal() {
  const std::string& id = _templateId->Text();
  id.empty() ? CommonResult::Show("加载失败") : DataManager::Instance().LoadLocalLevelData(id);
}

void Controls::LoadServer() {
  const std::string& id = _templateId->Text();
  id.empty() ? CommonResult::Show("加载失败") : DataManager::Instance().LoadServerLevelData(id);
}

void Controls::SaveTemplate() {
  const std::string& id = _templateId->Text();
  id.empty() ? CommonResult::Show("保存母版失败") : DataManager::Instance().SaveLevelData(id);
}

void Controls::ShowReleaseNote() { ReleaseNote::Show(); }

void Controls::Describe(Engine::TypeBuilder<Controls>& type) {
  using T = Controls;
  // Nothing in this class calls the four methods in this list; they are reached through it, so a
  // new button method has to be added here too.
  type.Members<&T::_version, &T::_templateId, &T::LoadLocal, &T::LoadServer, &T::SaveTemplate, &T::ShowReleaseNote>();
}

}  // namespace Tools
