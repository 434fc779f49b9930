#pragma once
#include "core/Engine.h"
#include "squads/GuildChatMessage.h"

namespace casmora {

// A message as the chat shows it. Each kind has a template, "UI/Menu/Guild/Message/" and its name in
// GuildChatMessage::MessageType, with one of these on top. Only messages in sight have a cell; it shows many
// of them, one after the other, so Setup says everything anew.
class GuildChatMessageTabBase : public Component {
 public:
  virtual void Setup(const GuildChatMessage& message) { message_ = message; }
  void Refresh() { Setup(GuildChatMessage(message_)); }
  const GuildChatMessage& Message() const { return message_; }

  // How much room it will take, 0 for one that the player doesn't see. One cell answers for all messages of
  // its kind, also for those out of sight.
  virtual float HeightOf(const GuildChatMessage& message);  // as high as the template

 private:
  GuildChatMessage message_;
};

// What stands over the chat of two partners, the template "UI/Menu/Guild/PartnerIntro", and in its place
// while the player has no partner, "UI/Menu/Guild/FindPartner". The chat calls SetLayout whenever it shows
// one or something has changed.
class PartnerChatPanel : public Component {
 public:
  virtual void SetLayout() = 0;
};

}  // namespace casmora
