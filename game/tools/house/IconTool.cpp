/*
 * Shows a snapshot of one staging piece at a time and exports the chosen piece or all of them.
 * Show sets the camera, the parent and the pieces before the first preview, as every snapshot and
 * export reads them.
 */
#include "tools/house/IconTool.h"

#include "tools/ToolWindow.h"

namespace casmora {

DESCRIBE(StagingIconToolUIScript) {
  Field("IconListDropDown", &StagingIconToolUIScript::IconListDropDown);
  Field("PreviewImage", &StagingIconToolUIScript::PreviewImage);
  Action("SaveCurrentTexture", &StagingIconToolUIScript::SaveCurrentTexture);
  Action("SaveAll", &StagingIconToolUIScript::SaveAll);
}

void StagingIconToolUIScript::Show(SnapshotCamera& camera, const Object& object) {
  auto& tool = *ToolWindow::S()->Open("Icons").Get<StagingIconToolUIScript>();
  tool.camera_ = &camera;
  tool.parent_ = &object;
  tool.pieces_ = StagingIcons::PiecesOf(object);
  std::vector<std::string> names;
  for (const Object* piece : tool.pieces_) names.push_back(piece->name);
  tool.IconListDropDown->Show(names, [&tool](size_t index) { tool.OnIconSelected(index); }, {0});
  tool.OnIconSelected(0);
}

void StagingIconToolUIScript::OnIconSelected(size_t index) {
  selected_ = index;
  TexturePtr preview;
  // Stays null when the snapshot throws. Then the reason is said and the image hidden, so the
  // picture of the piece before doesn't stand under the new name.
  try {
    preview = std::make_shared<Texture>(StagingIcons::Take(*camera_, *parent_, *pieces_.at(index)));
  } catch (const std::exception& error) {
    ToolWindow::S()->Say(pieces_.at(index)->name + ": " + error.what());
  }
  PreviewImage->SetTexture(preview);
  PreviewImage->SetActive(preview != nullptr);
}

void StagingIconToolUIScript::SaveCurrentTexture() {
  // The same path as SaveAll, with a list of one.
  Save({pieces_.at(selected_)});
}

void StagingIconToolUIScript::SaveAll() {
  Save(pieces_);
}

void StagingIconToolUIScript::Save(const StagingIcons::Pieces& pieces) {
  const StagingIcons icons = StagingIcons::Export(*camera_, *parent_, pieces);
  const std::string done = fmt::format("{} icons in StagingIconExports", icons.written);
  // Pieces that failed don't hide those that were written: the count comes first, then the
  // failures in one line.
  ToolWindow::S()->Say(icons.failed.empty() ? done : done + ", failed: " + Join(icons.failed, "; "));
}

}  // namespace casmora
