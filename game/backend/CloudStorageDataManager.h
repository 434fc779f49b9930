// Everything that the game asks of its server: one operation for each function there. A failure shows its
// dialog; after the disconnect dialog nothing is sent until a restart.
#pragma once
#include "backend/operations/Account.h"
#include "backend/operations/Guild.h"
#include "backend/operations/NewsFeed.h"
#include "backend/operations/Offer.h"
#include "backend/operations/Purchaser.h"
#include "backend/operations/Ravurer.h"
#include "backend/operations/Reward.h"
#include "backend/operations/Social.h"
#include "backend/operations/UserData.h"
#include "backend/operations/Voting.h"
