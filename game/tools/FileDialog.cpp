/*
 * Serves loading and saving with one panel: Open sets the kind, the direction and the action, and
 * the buttons then work on the name in the text field. That name is matched against the listed
 * ones whatever its case. Accept asks before it loads or overwrites an existing document, and Do
 * closes the dialog only if the action reports no failure.
 */
#include "tools/FileDialog.h"

#include "tools/ToolWindow.h"

namespace casmora {

DESCRIBE(FileDialog) {
  Field("title", &FileDialog::title);
  Field("acceptText", &FileDialog::acceptText);
  Field("file", &FileDialog::file);
  Field("files", &FileDialog::files);
  Field("accept", &FileDialog::accept);
  Field("remove", &FileDialog::remove);
}

void FileDialog::Load(const DesignerFiles::Kind& kind, Action load) {
  Open(kind, false, "", std::move(load));
}

void FileDialog::Save(const DesignerFiles::Kind& kind, const std::string& name, Action save) {
  Open(kind, true, name, std::move(save));
}

void FileDialog::SaveAgain(const DesignerFiles::Kind& kind, const std::string& name,
                           std::function<void()> save) {
  // Read finds built documents too, so there is no question when the saved one is gone but a built
  // one has the same name.
  if (!DesignerFiles::Read(kind, name).empty()) return save();
  ToolWindow::S()->Ask(name + " was deleted. Save it again?", std::move(save));
}

void FileDialog::Open(const DesignerFiles::Kind& kind, bool saves, const std::string& name, Action action) {
  FileDialog& dialog = *ToolWindow::S()->Open("Files").Get<FileDialog>();
  // Only the address is kept, so the kind has to outlive the dialog, as the constants in
  // DesignerFiles do.
  dialog.kind_ = &kind;
  dialog.saves_ = saves;
  dialog.action_ = std::move(action);
  dialog.title->SetText(saves ? "Save" : "Load");
  dialog.acceptText->SetText(saves ? "Save" : "Load");
  dialog.file->readOnly = !saves;
  dialog.file->SetTextSilently(name);
  dialog.ShowFiles();
  SetTap(*dialog.accept, [&dialog] { dialog.Accept(); });
  SetTap(*dialog.remove, [&dialog] { dialog.Remove(); });
}

void FileDialog::ShowFiles() {
  // The callback looks names up by index, so names_ and the shown list have to be renewed
  // together.
  names_ = DesignerFiles::Names(*kind_);
  files->Show(names_, [this](size_t index) { file->SetTextSilently(names_[index]); });
}

std::optional<std::string> FileDialog::Existing(const std::string& name) const {
  for (const std::string& one : names_)
    if (EqualIgnoringCase(one, name)) return one;
  return std::nullopt;
}

void FileDialog::Accept() {
  const std::string name(Trim(file->GetText()));
  const auto existing = Existing(name);
  if (name.empty() || (!saves_ && !existing)) return ToolWindow::S()->Say("Choose a file first");
  // Only saving gets here, as loading a name that isn't listed has returned above.
  if (!existing) return Do(name);
  const std::string question =
      saves_ ? "Overwrite?" : "Load " + kind_->word + "?\n Unsaved changes will be lost!";
  // The listed spelling is passed on, so saving "house" over "House" doesn't add a second file
  // that differs only in case.
  ToolWindow::S()->Ask(question, [this, existing] { Do(*existing); });
}

void FileDialog::Do(const std::string& name) {
  const auto failure = action_(name);
  if (failure) return ToolWindow::S()->Say((saves_ ? "Not saved: " : "Not loaded: ") + *failure);
  ToolWindow::S()->Cancel();
  ToolWindow::S()->Say((saves_ ? "Saved " : "Loaded ") + name);
}

void FileDialog::Remove() {
  const auto name = Existing(file->GetText());
  if (!name || !DesignerFiles::IsSaved(*kind_, *name))
    return ToolWindow::S()->Say("Only what was saved here can be deleted");
  ToolWindow::S()->Ask("Delete " + kind_->word + "?", [this, name] {
    DesignerFiles::Delete(*kind_, *name);
    file->SetTextSilently("");
    ShowFiles();
    ToolWindow::S()->Say("Deleted " + *name);
  });
}

}  // namespace casmora
