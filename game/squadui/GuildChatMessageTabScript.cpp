/*
 * Draws three kinds of chat message: what members say, what happened in the squad, and shared
 * elbow grease. HeightOf answers for a message without changing what the cell shows, whereas Setup
 * stores the message and fills the cell with it. Names, roles and avatars are looked up in the
 * squad at that moment and not taken from the message. A reward can also be collected here: the
 * tap sends a request, and its callbacks must allow for the cell showing another message by then.
 */
#include "squadui/GuildChatMessageTabScript.h"

#include <algorithm>

#include "backend/SignedIn.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "engine/text/TextLayout.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "squads/GuildManager.h"
#include "squadui/GuildMemberTabScript.h"
#include "ui/Dialogs.h"
#include "ui/FallbackFontManager.h"

namespace casmora {

DESCRIBE(GuildChatMessageTabScript_Chat) {
  Field("bubble", &GuildChatMessageTabScript_Chat::bubble);
  Field("leftArrow", &GuildChatMessageTabScript_Chat::leftArrow);
  Field("rightArrow", &GuildChatMessageTabScript_Chat::rightArrow);
  Field("layoutGroup", &GuildChatMessageTabScript_Chat::layoutGroup);
  Field("avatar", &GuildChatMessageTabScript_Chat::avatar);
  Field("usernameText", &GuildChatMessageTabScript_Chat::usernameText);
  Field("roleText", &GuildChatMessageTabScript_Chat::roleText);
  Field("messageText", &GuildChatMessageTabScript_Chat::messageText);
  Field("timestampText", &GuildChatMessageTabScript_Chat::timestampText);
  Field("avatarBackground", &GuildChatMessageTabScript_Chat::avatarBackground);
}

DESCRIBE(GuildChatMessageTabScript_System) {
  Field("messageText", &GuildChatMessageTabScript_System::messageText);
  Field("timestampText", &GuildChatMessageTabScript_System::timestampText);
}

DESCRIBE(GuildChatMessageTabScript_Reward) {
  Field("actionButton", &GuildChatMessageTabScript_Reward::actionButton);
  Field("actionBackground", &GuildChatMessageTabScript_Reward::actionBackground);
  Field("actionRightDescriptionText", &GuildChatMessageTabScript_Reward::actionRightDescriptionText);
  Field("actionRightDetailText", &GuildChatMessageTabScript_Reward::actionRightDetailText);
  Field("actionCollectText", &GuildChatMessageTabScript_Reward::actionCollectText);
  Field("timestampText", &GuildChatMessageTabScript_Reward::timestampText);
  Field("actionCollectImage", &GuildChatMessageTabScript_Reward::actionCollectImage);
  Field("elbowGreaseBackgroundSprite", &GuildChatMessageTabScript_Reward::elbowGreaseBackgroundSprite);
  Field("elbowGreaseLockedBackgroundSprite",
        &GuildChatMessageTabScript_Reward::elbowGreaseLockedBackgroundSprite);
  Action("OnMessageButtonTapped", &GuildChatMessageTabScript_Reward::OnMessageButtonTapped);
}

namespace {

constexpr float kHeader = 58, kBelowWords = 32;  // in a bubble, over and under the words
constexpr float kBesideWords = 32;               // on each side
constexpr float kFace = 132;
// The lower limit of a bubble's width, so that a single short word doesn't squeeze the name, role
// and time above it.
constexpr float kNarrowest = 520;     // a bubble has room for its header
constexpr float kBesideBubble = 190;  // for the face, and some room on the other side

std::string TimeOf(const GuildChatMessage& message) {
  return GameUtility::FormatTimeRelativeSimple(message.timestamp, true);
}

// The fallback stands in when the squad has no record of this player. Without one the name is
// empty.
std::string NameOf(const std::string& playerCode, const std::string& fallback = "") {
  const GuildMemberData* member = The<GuildManager>().TryGetMemberData(playerCode);
  return member ? member->username : fallback;
}

}  // namespace

// ---- Chat

Vector2 GuildChatMessageTabScript_Chat::SizeOfWords(const std::string& words) const {
  const Text& label = *messageText->GetCurrentTextComponent();
  TextStyle style;
  style.font = label.GetFont();
  style.size = label.FontSize();
  style.bold = label.IsBold();
  // Markup is off so that tags which a player types are measured as plain characters.
  style.markup = false;
  // The words get what is left of the cell: at a width of 1000 that is 1000 - 190 - 64 = 746.
  const float widest = RectTransform::Of(*this)->Width() - kBesideBubble - 2 * kBesideWords;
  const Vector2 oneLine = TextLayout::PreferredSize(words, style);
  // Words that fit on one line keep their own width, which lets the bubble shrink. Longer ones are
  // measured a second time, wrapped at the widest, and count as that wide even if each wrapped
  // line is a little shorter.
  return oneLine.x <= widest ? oneLine : Vector2{widest, TextLayout::PreferredSize(words, style, widest).y};
}

float GuildChatMessageTabScript_Chat::HeightOf(const GuildChatMessage& message) {
  // The words alone are the key, so equal messages share one measurement. A stored height is right
  // as long as the cell's width and the label's font stay as they were. A new entry starts at 0
  // and is filled in below.
  const auto [height, isNew] = heights_.try_emplace(message.message);
  if (isNew) {
    // Fonts come before measuring, because the size depends on the letters that are available.
    if (auto* fonts = FallbackFontManager::S()) fonts->SetupAdditionalFontAssets(message.message);
    // The face sets the lower limit: words 30 high need 58 + 30 + 32 = 120 and get 132, words 90
    // high get 180.
    height->second = std::max(kFace, kHeader + std::ceil(SizeOfWords(message.message).y) + kBelowWords);
  }
  return height->second;
}

void GuildChatMessageTabScript_Chat::Setup(const GuildChatMessage& message) {
  GuildChatMessageTabBase::Setup(message);
  const bool isOwn = message.sender == PlayerCode();
  const GuildMemberData* sender = The<GuildManager>().TryGetMemberData(message.sender);
  // A sender without a record counts as a plain member, so the cell shows no title and takes that
  // role's colour.
  const auto role = sender ? sender->role : GuildMemberData::RoleType::member;
  const PlayerFacts& player = ThisPlayer();
  // The player's own name and avatar come from his own facts, not from the squad's copy of them.
  usernameText->SetText(!sender ? "" : isOwn ? player.userName : sender->username);
  avatar->SetAvatar(!sender ? "" : isOwn ? player.avatarName : sender->avatarName);
  roleText->SetText(TitleOf(role));
  roleText->SetActive(role != GuildMemberData::RoleType::member);
  avatarBackground->SetImageColor(ColorOf(role));
  timestampText->SetText(TimeOf(message));
  messageText->SetText(message.message);

  const float width = std::ceil(SizeOfWords(message.message).x) + 2 * kBesideWords;
  // Words 300 wide need 364 with their margins and get 520; words 746 wide get 810. The height is
  // that of the cell, so the cell must have its size before Setup.
  RectTransform::Of(*bubble)->SetSizeDelta({std::max(kNarrowest, width), RectTransform::Of(*this)->Height()});
  bubble->SetColor((isOwn ? rightArrow : leftArrow)->GetColor());
  leftArrow->SetActive(!isOwn);
  rightArrow->SetActive(isOwn);
  // The order among the siblings decides on which side of the bubble the horizontal layout puts
  // the face.
  isOwn ? avatarBackground->Owner()->SetAsLastSibling() : avatarBackground->Owner()->SetAsFirstSibling();
  layoutGroup->SetAlignment(isOwn ? Alignment::TopRight : Alignment::TopLeft);
}

// ---- System

void GuildChatMessageTabScript_System::Setup(const GuildChatMessage& message) {
  GuildChatMessageTabBase::Setup(message);
  // The order is fixed, as the texts refer to these places: sender, receiver, then the message's
  // extra arguments from the third on. A receiver who isn't known appears as the message names
  // him.
  std::vector<FormatValue> facts{NameOf(message.sender), NameOf(message.receiver, message.receiver)};
  facts.insert(facts.end(), message.extraArgs.begin(), message.extraArgs.end());
  // This stays as the text if formatting fails, so a message with too few arguments still shows
  // its unfilled sentence and doesn't break the chat.
  std::string text = GameText("guildSystemMessage_" + message.action);
  try {
    text = FormatText(text, facts);
  } catch (const FormatError& error) {
    log::Error("The squad's message \"{}\" lacks something: {}", message.action, error.what());
  }
  messageText->SetText(text);
  timestampText->SetText(TimeOf(message));
}

// ---- Reward

float GuildChatMessageTabScript_Reward::HeightOf(const GuildChatMessage& message) {
  // The sender sees the message even if he has no share in it himself.
  const bool concernsPlayer = message.rewards.contains(PlayerCode()) || message.sender == PlayerCode();
  return concernsPlayer ? GuildChatMessageTabBase::HeightOf(message) : 0;
}

void GuildChatMessageTabScript_Reward::Setup(const GuildChatMessage& message) {
  GuildChatMessageTabBase::Setup(message);
  const auto share = message.rewards.find(PlayerCode());
  // There are three cases: a share that waits and can be tapped, a share already collected, and no
  // share, which is how a sender without one sees it.
  const bool hasShare = share != message.rewards.end(), isWaiting = hasShare && !share->second.collected;
  actionRightDescriptionText->SetText(
      GameText("guildRewardMessage_elbowGrease_header", NameOf(message.sender)));
  timestampText->SetText(TimeOf(message));
  actionButton->SetInteractable(isWaiting);
  actionBackground->SetSprite(isWaiting ? elbowGreaseBackgroundSprite : elbowGreaseLockedBackgroundSprite);
  actionCollectImage->SetActive(hasShare);
  actionRightDetailText->SetActive(hasShare);
  // From here on the share is read, and there is none to read. The parts that belong to it were
  // hidden above, since the cell may have shown them for its previous message.
  if (!hasShare) return;
  actionCollectText->SetText(isWaiting ? GameText("tapToCollect") : GameText("collected"));
  actionRightDetailText->SetText(
      GameText("guildRewardMessage_elbowGrease_subHeader",
               GameUtility::FormatNumber(static_cast<float>(share->second.amount))));
}

// With full sweat nothing is sent and the button stays usable, so the share keeps waiting until
// the player has room.
void GuildChatMessageTabScript_Reward::OnMessageButtonTapped() {
  if (Balances::Sweat() >= Balances::MaxSweat()) return Dialogs::ShowDialog(DialogType::GuildRewardMaxSweat);
  // Off until the answer, so that a second tap can't ask for the same share again.
  actionButton->SetInteractable(false);
  // By the time of the answer the cell may show another message. That it is collected comes with the message.
  const std::string id = Message().messageId;
  // Taken now, because the button may have moved or gone when the answer comes. The success
  // callback holds just this value and not the cell, so the balance is updated even if the chat
  // has been closed.
  const Vector2 place = actionButton->GetTransform()->Position().XY();
  The<GuildManager>().CollectRewardMessage(
      id,
      [place](const JSONObject& answer) {
        Balances::Take(answer.Object("userVirtualCurrency"), place);
        PlayUISound(UISoundType::SWEAT_TOUCH);
      },
      WhileAlive(this, [this, id] {
        // After a failure the player may try again, but a cell that has moved on must keep the
        // button state which Setup gave it for the other message.
        if (Message().messageId == id) actionButton->SetInteractable(true);
      }));
}

}  // namespace casmora
