{ "use": "UI/Kit/HudMenu", "name": "TechTreeMenu", "title": "MARKET", "key": "renovationStation_header", "size": [1520, 888],
  "components": [ { "type": "TechTreeUIScript", "techTreeScrollRect": "Panel/Content/techTree/Skills", "swatchMenuUIScript": "Materials" } ],
  "content": [
    { "use": "UI/Skills/ElbowGrease", "name": "stats" },
    { "name": "techTree", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/TabLine" },
        { "use": "UI/Kit/RoundButton", "name": "Back", "anchor": "topLeft", "at": [52, -44], "size": [88, 88], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_back", "iconSize": [48, 48], "onClick": "TechTreeUIScript.ShowTechTree(false)" },
        { "use": "UI/Kit/Tab", "name": "ConstructionTab", "anchor": "top", "at": [-184, -44], "size": [352, 84], "label": "Construction", "key": "construction_tab", "onClick": "TechTreeUIScript.SelectTab(CONSTRUCTION)" },
        { "use": "UI/Kit/Tab", "name": "StagingTab", "anchor": "top", "at": [184, -44], "size": [352, 84], "label": "Staging", "key": "staging_tab", "onClick": "TechTreeUIScript.SelectTab(STAGING)" },
        { "use": "UI/Skills/Hero", "name": "hero", "anchor": "bottomLeft", "pivot": [0, 0], "at": [0, 4] },
        { "use": "UI/Kit/Grid", "name": "Skills", "anchor": "stretch", "margins": [420, -8, 0, 100], "cellSize": [240, 300], "spacing": [14, 16], "padding": [8, 12, 8, 8], "content": [ { "use": "UI/Skills/Skill", "name": "icon" } ] } ] } ],
  "children": [ { "use": "UI/Skills/Materials", "name": "Materials", "margins": [0, 0, 0, 0] } ] }
