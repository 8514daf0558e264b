namespace Brinewake.Gallery;

/// <summary>People, fleets and figures for screens that need some.</summary>
public static partial class MadeUp
{
    /// <summary>Puts a captain who has sailed for a while in the place of whoever played before.</summary>
    public static void Begin()
    {
        TutorialManager.Existing?.Owner.Destroy();
        BAASManager.Existing?.Kill();
        NetworkerTypes.Online = null;
        GameSetup.Kill();
        CorvaneNetworkManager.Kill();
        KeptDocuments.ForgetPlayer();
        FriendsList.Forget();
        GlobalChatManager.Forget();
        Profile.Kill();
        Host.Current.Preferences.DeleteAll();
        Options.Init();
        (Options.GameOptions.DisplaySettings, Options.GameOptions.AllowHideFleetSetup) = (DisplaySettings.High, false);
        Options.GameOptions.EnableLobbyChat = true;
        PaintJobManager.Forget();
        Profile.Data.ExperiencePoints = 12_480;
        // He has long had what this much experience brings.
        PlayerPrefsWrapper.SetLong(ExperienceMilestones.StoredKeys[0], Profile.Data.ExperiencePoints + 100_000);
        Profile.SetDisplayName("Captain Ida");
        Profile.SetCountryFlag("PT");
        new NamePlate(4).Apply();
        new Frame(11).Apply();
        new OuterFrame(4).Apply();
        new Emblem(3).Apply();
        var career = Profile.Instance.Statistics;
        var record = career.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.Streak, Difficulty.Medium)!;
        (record.Wins, record.Losses) = (37, 12);
        // Else the notice about them would lie over every screen.
        AchievementsManager.UnlockedAchievements =
            [.. AchievementRegistry.Definitions.Where(static known => known.StepsDone == known.TotalSteps).Select(static known => known.Type)];
    }

    /// <summary>Gives the captain some saved placements, each with its record.</summary>
    public static void SaveFleets() => Profile.SetFleetSetupList(
        [
            Fleet("Home fleet", 12, 5, boatAt: 7, isFavourite: true),
            Fleet("North of the reef", 3, 4, boatAt: 8),
            Fleet("Wolves <i>", 0, 0, boatAt: 9),
        ],
        FleetSetupType.Standard);

    /// <summary>There is news of each kind.</summary>
    public static void Tell()
    {
        News.AutoNews.CreateWelcomeNews();
        News.SetOnlineNews(Json.AsList(Json.Read("""
            [
              {"data":{"id":1,"content":{"en":{"hl":"The harbor is open","desc":"You are logged in. Whatever you win is kept here."}}}},
              {"data":{"id":2,"type":"reward","content":{"en":{"hl":"Gold for the first hundred captains","desc":"Win a rated match before Sunday."}}}},
              {"data":{"id":3,"type":"alert","action":{"type":"openUrl","value":"https://example.org"},
                "content":{"en":{"hl":"On Tuesday the server rests for an hour","desc":"Matches against the computer go on."}}}}
            ]
            """)));
    }

    /// <summary>What two players have said to each other, before the match that begins next.</summary>
    public static void Talk()
    {
        (string? Speaker, ChatMessageType Type, string Text)[] said =
        [
            ("bo", ChatMessageType.PredefinedMessage, "greetings_text_1"), (ChatClient.ClientId, ChatMessageType.TextMessage, "Ahoy, Captain Bo"),
            ("bo", ChatMessageType.TextMessage, "Have you seen the news? They build a new harbour right behind the lighthouse, with room for a hundred ships."),
            (ChatClient.ClientId, ChatMessageType.Emoji, "People_001"), ("bo", ChatMessageType.Emoji, "People_023"),
            (null, ChatMessageType.SystemNotification, Texts.Of("System/{name} is ready!", ("name", "Captain Bo"))),
            (ChatClient.ClientId, ChatMessageType.TextMessage, "And to you, Captain."), ("bo", ChatMessageType.TextMessage, "You missed me again :)"),
            (ChatClient.ClientId, ChatMessageType.TextMessage, "Wait for the next one."), ("bo", ChatMessageType.TextMessage, "nice shot, but not <b>good</b> enough"),
        ];
        foreach (var (speaker, type, text) in said)
            Say(speaker, type, text);
    }

    /// <summary>Notices have no speaker.</summary>
    public static void Say(string? speaker, ChatMessageType type, string text) => ChatClient.AddMessageToHistory(new ChatMessage
    {
        ChatMessageType = type, Message = text, PlayerData = speaker is null ? null : new HumanPlayerData { Id = speaker },
    });

    public static void Invite()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        MessageServiceManager.OnMessagesReceived(
        [
            new() { ["key"] = "invitation1", ["pid"] = "bo", ["dsplnm"] = "Bosse", ["roomn"] = "a", ["rt"] = 1L, ["fst"] = 1L },
            new() { ["key"] = "invitation2", ["pid"] = "eva", ["dsplnm"] = "Eva <b>of the North</b>", ["roomn"] = "b", ["rt"] = 1L, ["fst"] = 1L },
            new() { ["key"] = "poem", ["pid"] = "kim", ["dsplnm"] = "Kim" },
        ]);
    }

    /// <summary>The captain has earned some achievements and is on his way to others.</summary>
    public static void EarnSomething()
    {
        var career = Profile.Instance.Statistics;
        career.QuickMatch.Wins = 21;
        (career.BattleRatedMatch.Wins, career.BattleRatedMatch.BestBattleRating) = (9, 1140);
        var progress = career.AchievementProgress;
        progress.MarkModePlayed(ModeFirstPlayFlag.SinglePlayer | ModeFirstPlayFlag.QuickMatch);
        progress.MarkFleetFormationWin(FleetFormationWinFlag.Standard | FleetFormationWinFlag.Russian);
        progress.MarkShotRuleWin(ShotRuleWinFlag.Salvo | ShotRuleWinFlag.MultiShot);
        progress.HasFirstWin = true;
        AchievementsManager.UnlockedAchievements =
        [
            AchievementType.PettyOfficerFirstClass, AchievementType.ShakedownCruise, AchievementType.MaidenVoyage, AchievementType.OrderOfBattle,
            AchievementType.BalticFleet, AchievementType.BattleStations, AchievementType.OceanRaider, AchievementType.WinOnlineBattles1,
        ];
        AchievementsManager.Reconcile();
    }

    /// <summary>The captain has just found the last plans of some ships, and one of them has brought paint.</summary>
    public static void FindShips()
    {
        foreach (var unit in new[] { UnitType.Battleship, UnitType.Carrier, UnitType.Submarine })
            Profile.Instance.Blueprints.GetOrAdd((unit, FleetType.German, 0),
                () => new(unit, FleetType.German) { State = BlueprintState.Unlocked }).Complete();
        PaintJobManager.New.Add(UnitType.Battleship, FleetType.German, 0, "P4_V2");
        Profile.Instance.Blueprints.Save();
    }

    /// <summary>The captain has some ships, and is building others.</summary>
    public static void BuildShips()
    {
        // What they earn him would stand before everything else.
        AchievementsManager.UnlockedAchievements = [.. Enum.GetValues<AchievementType>()];
        foreach (var (unit, fleet, amount, experience) in ((UnitType, FleetType, int, int)[])
            [
                (UnitType.Battleship, FleetType.Japanese, 1200, 2600), (UnitType.Carrier, FleetType.US, 1500, 0),
                (UnitType.PatrolBoat, FleetType.Russian, 150, 400),
                (UnitType.Cruiser, FleetType.French, 410, 0), (UnitType.Submarine, FleetType.Japanese, 320, 0),
                (UnitType.Destroyer, FleetType.UK, 290, 0),
                (UnitType.Battleship, FleetType.German, 744, 0),
            ])
        {
            var ship = Profile.UpdateBlueprint(new Blueprint(unit, fleet), amount);
            (ship.State, ship.Experience.XP) = (ship.IsCompleted ? BlueprintState.UnlockedAndWatched : BlueprintState.New, experience);
        }
        Profile.Instance.Blueprints.Save();
        FreeBlueprintCurrency.Set(212);
    }

    /// <summary>The captain has finished what he began, and was among the first three of a week.</summary>
    public static void Honour()
    {
        Honor.ImportData(new() { ["HonorFinishedGames"] = 240L, ["HonorUnfinishedGames"] = 3L, ["HonorState"] = 2L });
        Profile.Instance.Statistics.Championship.FromDictionary(new() { ["cqmwT2"] = 1L });
        Profile.SetActiveLaurel(LaurelType.WeeklyWinner);
    }

    /// <summary>Something of each currency.</summary>
    public static void Earn(int times = 1)
    {
        GoldCurrency.Set(1240 * times);
        FreeBlueprintCurrency.Set(86 * times);
        BattleRatedGameTicketCurrency.Set(3 * times);
        EventCoinCurrency.Set(150 * times);
    }

    /// <summary>The captain has come upon plans in the match that runs; those of one ship were all that it lacked.</summary>
    public static void FindBlueprints()
    {
        foreach (var (type, fleet, before, found) in ((UnitType, FleetType, int, int)[])
            [(UnitType.Submarine, FleetType.French, 370, 45), (UnitType.Destroyer, FleetType.Italian, 270, 35),
            (UnitType.Carrier, FleetType.UK, 0, 60)])
        {
            if (before > 0)
                Profile.Instance.Blueprints.Add(new Blueprint(type, fleet) { CurrentAmount = before });
            Player.MyPlayer!.ListLoot.Add(new Loot(default, found, type, fleet, LootType.Grid));
        }
        Player.MyPlayer!.ListLoot.Add(new Loot(default, 12, default, default, LootType.Grid) { IsUniversalBlueprint = true });
    }

    /// <summary>Two ships have sailed so much that one more match brings them a level, and one lies in port.</summary>
    public static void TrainShips()
    {
        Profile.GetBlueprint(UnitType.Carrier, FleetType.Neutral, 0)!.Experience.XP = 200;
        Profile.GetBlueprint(UnitType.Cruiser, FleetType.Neutral, 0)!.Experience.XP = 100;
        // The next match brings it two levels at once.
        Profile.GetBlueprint(UnitType.PatrolBoat, FleetType.Neutral, 0)!.Experience.XP = 30;
        var port = new Blueprint(UnitType.PatrolBoat, FleetType.German);
        port.Complete();
        port.Experience.XP = 102;
        Profile.Instance.Blueprints.Add(port);
    }

    static FleetSetup Fleet(string title, int wins, int losses, int boatAt, bool isFavourite = false)
    {
        var fleet = FleetSetup.StandardDefault();
        fleet.ListUnits[^1]["x"] = (long)boatAt;
        (fleet.Title, fleet.Wins, fleet.Losses, fleet.IsFavourite) = (title, wins, losses, isFavourite);
        return fleet;
    }
}
