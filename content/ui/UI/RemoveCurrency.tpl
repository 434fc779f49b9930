{ "use": "UI/AddCurrency", "name": "RemoveCurrency", "change": { "Base/Amount": { "style": "Blood_InIcon" } } }
