/*
 * Shows the squad's chat and the partner chat in one list, and sends what the player types. Setup
 * chooses a conversation; the channel has to be known before its messages can be read, and their
 * heights before the list can lay them out, which fixes the order of its calls. The list takes its
 * rows from heights_ and their content from Messages(), so new messages have to be measured before
 * Reload. Events for the conversation on view append heights or go through Renew, which holds the
 * reading position.
 */
#include "squadui/GuildChatUIScript.h"

#include <algorithm>
#include <numeric>

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Mask.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "squads/ChatManager.h"
#include "squads/GuildManager.h"
#include "squads/SharedHouseManager.h"
#include "squadui/GuildMemberTabScript.h"
#include "ui/FallbackFontManager.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(GuildChatRow) {
  Field("separator", &GuildChatRow::separator);
}

DESCRIBE(GuildChatUIScript) {
  Field("guildChatScrollRect", &GuildChatUIScript::guildChatScrollRect);
  Field("messages", &GuildChatUIScript::messages);
  Field("messageRow", &GuildChatUIScript::messageRow);
  Field("chatMessageInputField", &GuildChatUIScript::chatMessageInputField);
  Field("sendButton", &GuildChatUIScript::sendButton);
  Field("inputBox", &GuildChatUIScript::inputBox);
  Field("GuildChatFrameSquadActivated", &GuildChatUIScript::GuildChatFrameSquadActivated);
  Field("GuildChatFramePartnerActivated", &GuildChatUIScript::GuildChatFramePartnerActivated);
  Field("partnerIntroPlace", &GuildChatUIScript::partnerIntroPlace);
  Field("findPartnerPlace", &GuildChatUIScript::findPartnerPlace);
  Field("noMessages", &GuildChatUIScript::noMessages);
  Action("OnChatMessageEdit", &GuildChatUIScript::OnChatMessageEdit);
  Action("OnSendButtonTapped", &GuildChatUIScript::OnSendButtonTapped);
  Action("OnChatSelectorGuildButtonTapped", &GuildChatUIScript::OnChatSelectorGuildButtonTapped);
  Action("OnChatSelectorPartnerButtonTapped", &GuildChatUIScript::OnChatSelectorPartnerButtonTapped);
}

namespace {

using ChatEvents = ChatManager::ChatEvents;
using GuildEvents = Squad::GuildEvents;

// HeightOf adds both of these to a cell's own height, and Show moves the cell down by the
// separator's. The two methods have to agree, or rows overlap.
constexpr float kGap = 28, kSeparatorHeight = 56;
constexpr float kAtEnd = 24;  // as good as there
constexpr float kFade = 80;   // what is older fades away over so much

GuildManager& Squads() {
  return The<GuildManager>();
}

// Shows a panel that has a template of its own, which is made when it is first needed.
void ShowPanel(Object& place, const char* name, bool show) {
  place.SetActive(show);
  const std::string path = std::string("UI/Menu/Guild/") + name;
  if (!show || !Hud::TemplateExists(path)) return;
  if (place.ChildCount() == 0) Instantiate(*Assets::FindTemplate(path), &place)->SetActive(true);
  if (auto* panel = place.Child(0)->Get<PartnerChatPanel>()) panel->SetLayout();
}

}  // namespace

float GuildChatMessageTabBase::HeightOf(const GuildChatMessage&) {
  return RectTransform::Of(*this)->Height();
}

// ---- One row

GuildChatMessageTabBase* GuildChatRow::Cell(GuildChatMessage::MessageType type) {
  // A cell is made for the first message of its type and then kept. A missing template is
  // remembered as null, so it is looked for once per row and type; callers treat null as height 0.
  auto made = cells_.find(type);
  if (made != cells_.end()) return made->second.Get();
  const std::string path = fmt::format("UI/Menu/Guild/Message/{}", EnumName(type));
  Object* cell = Hud::TemplateExists(path) ? Instantiate(*Assets::FindTemplate(path), Owner()) : nullptr;
  return (cells_[type] = cell ? cell->Get<GuildChatMessageTabBase>() : nullptr).Get();
}

void GuildChatRow::Show(const GuildChatMessage& message, bool isFirstWithPartner) {
  separator->SetActive(isFirstWithPartner);
  GuildChatMessageTabBase* cell = Cell(message.type);
  const float height = cell ? cell->HeightOf(message) : 0;
  // A row used again may still show the cell of its last message, so all cells made so far are
  // switched here. A message without height leaves none of them on.
  for (const auto& [type, one] : cells_) {
    if (one) one->SetActive(one.Get() == cell && height > 0);
  }
  if (height == 0) return;
  RectTransform* rect = RectTransform::Of(*cell);
  rect->SetAnchoredPosition({0, isFirstWithPartner ? -kSeparatorHeight : 0});
  rect->SetHeight(height);
  cell->Setup(message);
}

// ---- The window

void GuildChatUIScript::OnCreate() {
  messageRow->SetActive(false);
  messages->rowTemplate = messageRow->Owner();
  // A row just for measuring, so that messages out of sight can be measured without disturbing the
  // rows on view.
  measuringRow_ = Instantiate(*messageRow->Owner(), messageRow->Owner()->Parent())->Get<GuildChatRow>();
  // The count comes from heights_, so a message that isn't measured yet stays out of the list.
  // heights_ must not outgrow Messages(), since showRow uses the same index there.
  messages->rowCount = [this] { return static_cast<int>(heights_.size()); };
  messages->rowHeight = [this](int row) { return heights_[static_cast<size_t>(row)]; };
  messages->showRow = [this](int row, Object& view) {
    view.Get<GuildChatRow>()->Show(Messages()[static_cast<size_t>(row)], IsFirstWithPartner(row));
  };
}

void GuildChatUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  auto& chat = Squads().GuildChatEventSystem;
  listening_.To(chat, GuildEvents::ChatMessageAdded, this, &GuildChatUIScript::OnGuildChatMessageAdded);
  listening_.To(chat, GuildEvents::ChatMessageChanged, this, &GuildChatUIScript::OnGuildChatMessageChanged);
  auto& partnerChat = The<ChatManager>().ChatEventSystem;
  listening_.To(partnerChat, ChatEvents::ChatMessageAdded, this,
                &GuildChatUIScript::OnDirectChatMessageAdded);
  listening_.To(partnerChat, ChatEvents::ChatMessageChanged, this,
                &GuildChatUIScript::OnDirectChatMessageChanged);
  listening_.To(Squads().GuildMemberEventSystem, GuildEvents::MemberChanged, this,
                &GuildChatUIScript::OnGuildMemberChanged);
  for (GuildEvents event :
       {GuildEvents::EventGroupAdded, GuildEvents::EventGroupChanged, GuildEvents::EventGroupRemoved}) {
    listening_.To(Squads().GuildEventGroupEventSystem, event, this,
                  &GuildChatUIScript::OnGuildEventGroupChanged);
  }
  Setup(The<SharedHouseManager>().IsCurrentlyInSharedHouse() ? ChatType::Partner : currentChatType_);
}

void GuildChatUIScript::OnLateUpdate() {
  // No line stays cut in half: a message that leaves the view fades away as a whole, and only a long one from
  // its top.
  constexpr float kLeaves = 40, kIsEnough = 180;
  float fade = 0;
  const Rect view = RectTransform::Of(*guildChatScrollRect)->GetRect();
  for (int i = 0; i < guildChatScrollRect->content->Owner()->ChildCount(); ++i) {
    Object& row = *guildChatScrollRect->content->Owner()->Child(i);
    auto* group = row.Get<CanvasGroup>();
    if (!group) continue;
    const Rect place = RectTransform::Of(*group)->RectIn(*RectTransform::Of(*guildChatScrollRect));
    // cut is how far the row sticks out above the view, seen how much of it lies below the view's
    // top edge. A short row with cut 20 and seen 100 gets max(0.5, -2), half its opacity; a long
    // one with cut 100 and seen 220 gets max(-1.5, 1) and stays whole.
    const float cut = place.Top() - view.Top(), seen = view.Top() - place.y;
    group->alpha = std::clamp(std::max(1 - cut / kLeaves, (seen - kIsEnough) / kLeaves), 0.0f, 1.0f);
    // Where more than 180 of a row is seen, the mask softens the cut instead: a cut of 10 gives a
    // fade of 20, and from 40 on it is the full 80. Rows wholly inside have a negative cut and add
    // nothing.
    if (row.IsActiveInHierarchy() && seen > kIsEnough) fade = std::max(fade, cut * 2);
  }
  guildChatScrollRect->Get<Mask>()->fade.top = std::min(fade, kFade);
}

void GuildChatUIScript::OnDisable() {
  listening_.Stop();
  if (GameRuns()) The<ChatManager>().onScreen = ChatManager::Conversation::None;
}

void GuildChatUIScript::Setup(ChatType chatType) {
  if (chatType != currentChatType_) {
    // Both conversations share the field. Its text has to go to the draft of the one being left
    // before the other's draft replaces it; without a draft the field becomes empty.
    drafts_[currentChatType_] = chatMessageInputField->GetText();
    chatMessageInputField->SetText(drafts_[chatType]);
    currentChatType_ = chatType;
  }
  ShowPanels();
  Measure();
  messages->Reload();
  ScrollToEnd();
  MarkRead();
}

const std::vector<GuildChatMessage>& GuildChatUIScript::Messages() const {
  return currentChatType_ == ChatType::Guild ? Squads().guildChatMessages
                                             : The<ChatManager>().GetChatMessages(channelId_);
}

void GuildChatUIScript::ShowPanels() {
  const bool isPartnerChat = currentChatType_ == ChatType::Partner,
             hasGroup = Squads().PlayersEventGroup() != nullptr;
  // Set before anything below asks Messages(), which looks up the partner chat by this channel.
  channelId_ = isPartnerChat ? The<ChatManager>().GetCurrentChannelId() : "";
  GuildChatFrameSquadActivated->SetActive(!isPartnerChat);
  GuildChatFramePartnerActivated->SetActive(isPartnerChat);
  inputBox->SetActive(!isPartnerChat || !channelId_.empty());
  ShowPanel(*partnerIntroPlace, "PartnerIntro", isPartnerChat && hasGroup);
  ShowPanel(*findPartnerPlace, "FindPartner", isPartnerChat && !hasGroup);
  RectTransform* list = RectTransform::Of(*guildChatScrollRect);
  const float above = isPartnerChat && hasGroup ? RectTransform::Of(partnerIntroPlace.Get())->Height() : 0;
  list->SetOffsetMax({list->OffsetMax().x, -above});
  const bool waits = isPartnerChat && channelId_.empty();
  // An empty list has three cases: the squad's chat or an open channel says that there is nothing,
  // a group still without a channel says that it waits, and without a group the text stays hidden,
  // as the panel for finding a partner is shown.
  noMessages->Owner()->Parent()->SetActive(Messages().empty() && (!waits || hasGroup));
  noMessages->SetText(waits ? GameText("guildChat_waiting") : GameText("guildChat_nothing"));
}

// ---- The list. Whatever changes above stays out of what the player reads.

bool GuildChatUIScript::IsFirstWithPartner(int row) const {
  if (row < 1 || currentChatType_ != ChatType::Partner) return false;
  const auto& joined = Squads().GuildEventGroupFullyJoinTime;
  const auto time = joined.find(channelId_);
  const auto message = Messages().begin() + row;
  // The join has to fall between two neighbours, so the messages must be in order of time. With a
  // join at 100 and messages at 90, 120 and 130, row 1 gets the separator; row 2 doesn't, because
  // 120 is past 100. If all messages are newer than the join, there is none.
  return time != joined.end() && std::prev(message)->timestamp <= time->second &&
         message->timestamp >= time->second;
}

void GuildChatUIScript::Measure() {
  heights_.clear();
  while (heights_.size() < Messages().size()) heights_.push_back(HeightOf(heights_.size()));
}

float GuildChatUIScript::HeightOf(size_t row) const {
  const GuildChatMessage& message = Messages()[row];
  GuildChatMessageTabBase* cell = measuringRow_->Cell(message.type);
  const float height = cell ? cell->HeightOf(message) : 0;
  // A message without height takes no gap either. A cell of 100 gives 128, or 184 with the
  // separator; a type without a template gives 0, or 56 with it.
  return (height > 0 ? height + kGap : 0) +
         (IsFirstWithPartner(static_cast<int>(row)) ? kSeparatorHeight : 0);
}

// Keeps the same line before the player's eyes when heights change. With three rows of 100 and the
// content scrolled to 150, one row lies above; if it grows to 160, the content moves by 60 to 210
// and the row in sight stays where it was.
void GuildChatUIScript::Renew() {
  const bool wasAtEnd = IsAtEnd();
  RectTransform& content = *guildChatScrollRect->content;
  auto first = heights_.begin();  // in sight
  float above = 0;
  while (first != heights_.end() && above + *first < content.AnchoredPosition().y) above += *first++;
  // Kept as a count, because Measure empties heights_ and makes the iterator invalid.
  const auto rowsAbove = first - heights_.begin();
  Measure();
  const auto newFirst = heights_.begin() + std::min(rowsAbove, std::ssize(heights_));
  const float newAbove = std::accumulate(heights_.begin(), newFirst, 0.0f);
  content.SetAnchoredPosition(content.AnchoredPosition() + Vector2{0, newAbove - above});
  messages->Reload();
  if (wasAtEnd) ScrollToEnd();
}

bool GuildChatUIScript::IsAtEnd() const {
  const RectTransform& content = *guildChatScrollRect->content;
  // With content of 2000 in a view of 800, 1200 is hidden, and a position from 1176 on counts as
  // the end. Content shorter than the view gives a negative number, so an unscrolled list is at
  // its end, too.
  const float hidden = content.Height() - RectTransform::Of(*guildChatScrollRect)->Height();
  return content.AnchoredPosition().y >= hidden - kAtEnd;
}

void GuildChatUIScript::ScrollToEnd() {
  guildChatScrollRect->StopMovement();
  guildChatScrollRect->SetVerticalPosition(0);
}

// ---- What comes in

// Also for the next start of the game: later messages are new then.
void GuildChatUIScript::MarkRead() {
  ChatManager& partnerChat = The<ChatManager>();
  const bool isPartnerChat = currentChatType_ == ChatType::Partner;
  partnerChat.onScreen =
      isPartnerChat ? ChatManager::Conversation::Partner : ChatManager::Conversation::Squad;
  isPartnerChat ? partnerChat.MarkMessagesRead() : Squads().MarkMessagesRead();
  const uint64_t newest = Messages().empty() ? 0 : Messages().back().timestamp;
  // A message stamped later than the present time would count as new again, so the later of the
  // two is saved.
  LocalPrefsUtil::SetULong(LocalPrefsType::STATE_GUILD_CHAT_READ_TIME, std::max(GameClock::Now(), newest));
  Squads().GuildEventSystem.TriggerEvent(GuildEvents::ChatNotificationUpdate);
}

// Relies on the message being in Messages() already when the event comes. One for the other
// conversation needs nothing here, since Setup measures all rows anew on a change.
void GuildChatUIScript::OnMessageAdded(ChatType chatType) {
  if (chatType != currentChatType_) return;
  // Decided before the list grows, as the old end is no longer the end afterwards. The player's
  // own message is followed from wherever he was reading.
  const bool follows = IsAtEnd() || Messages().back().sender == PlayerCode();
  while (heights_.size() < Messages().size()) heights_.push_back(HeightOf(heights_.size()));
  noMessages->Owner()->Parent()->SetActive(false);
  messages->Reload();
  if (follows) ScrollToEnd();
  MarkRead();
}

void GuildChatUIScript::OnMessageChanged(ChatType chatType) {
  if (chatType == currentChatType_) Renew();
}

void GuildChatUIScript::OnGuildMemberChanged(const GuildMemberData&) {
  ShowPanels();
  messages->Refresh();
}

void GuildChatUIScript::OnGuildEventGroupChanged(const GuildEventGroupData&) {
  ShowPanels();
  Renew();
  Arrival::Of(*guildChatScrollRect->Owner()).Come();  // where one could join there may be a way out now
}

// ---- What the player says

// He may write in a script that the game's fonts lack.
void GuildChatUIScript::OnChatMessageEdit(const std::string& text) {
  if (auto* fonts = FallbackFontManager::S()) fonts->SetupAdditionalFontAssets(text);
}

void GuildChatUIScript::OnChatSelectorGuildButtonTapped() {
  if (currentChatType_ == ChatType::Guild) return;
  Setup(ChatType::Guild);
  Analytics::SendFactsEvent("guild_menu_team_chat_tab");
}

void GuildChatUIScript::OnChatSelectorPartnerButtonTapped() {
  if (currentChatType_ == ChatType::Partner) return;
  Setup(ChatType::Partner);
  Analytics::SendFactsEvent("guild_menu_partner_chat_tab");
}

// The message appears when the server has spread it. Until then, and if that fails, it stays in the field.
void GuildChatUIScript::OnSendButtonTapped() {
  if (!sendButton->IsInteractable()) return;  // Return on the keyboard asks too
  PlayUISound(UISoundType::SELECT_ALT);
  const std::string text = chatMessageInputField->GetText();
  if (text.find_first_not_of(" \t\n") == std::string::npos) return;
  // Null means the squad's chat from here on, since a partner chat without a partner returns at
  // the next line.
  const GuildMemberData* partner = currentChatType_ == ChatType::Partner ? EventPartner() : nullptr;
  if (currentChatType_ == ChatType::Partner && !partner) return;
  // Read before the field is locked, which may cost it the focus.
  const bool isTyping = chatMessageInputField->IsFocused();
  auto setInteractable = [this](bool interactable) {
    sendButton->SetInteractable(interactable);
    chatMessageInputField->SetInteractable(interactable);
  };
  // The player may switch conversations before the answer comes, so the one he sent from is
  // captured. If he has left it, its text is in drafts_ and is cleared there, while the field with
  // the other conversation's text stays untouched.
  auto sent = WhileAlive(this, [this, setInteractable, isTyping, chatType = currentChatType_] {
    setInteractable(true);
    drafts_[chatType].clear();
    if (chatType != currentChatType_) return;
    chatMessageInputField->SetText("");
    if (isTyping && IsActiveAndEnabled()) chatMessageInputField->Focus();
  });
  auto failed = WhileAlive(this, [setInteractable] { setInteractable(true); });
  // Locks both until the answer comes; the check at the top then turns away a second send.
  setInteractable(false);
  partner ? The<ChatManager>().SendChatMessage(channelId_, text, *partner, sent, failed)
          : Squads().SendChatMessage(text, sent, failed);
}

}  // namespace casmora
