{ "use": "UI/Kit/ScrollList", "name": "Ladder",
  "components": [ { "type": "EventLadder", "scroll": "." } ],
  "content": [ { "use": "UI/Events/LadderRow", "name": "player" } ] }
