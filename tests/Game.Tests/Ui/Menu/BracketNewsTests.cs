using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>What a player of a tournament hears while he does not see his bracket.</summary>
public sealed class BracketNewsTests : MenuTest
{
    /// <summary>Among friends nobody loses who is elsewhere.</summary>
    [Theory]
    [InlineData("in the menu", true, true)]
    [InlineData("in the menu", false, false)]
    [InlineData("in the lobby", false, true)]
    [InlineData("at the bracket", true, false)]
    [InlineData("at a list above it", true, true)]
    [InlineData("at another program", true, true)]
    [InlineData("at another program, on his way into the game", true, false)]
    public void Who_would_lose_unwarned_hears_that_his_opponent_waits(string place, bool isPublic, bool isWarned)
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = "ida";
        EliminationMatchSettings.OnProcessConstants(new Record { ["EliminationMatchSettings"] = new Record { ["BetaEnabled"] = true } });
        OpenMenu();
        MadeUpServer.Start([]);
        (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven) = (true, true);
        var match = EliminationMatchData.Current = new EliminationMatchData { MatchId = "cup", IsPublicMatch = isPublic };
        foreach (var id in (string[])["ida", "bo"])
            match.AddParticipant(new HumanPlayerData { Id = id, Name = id });
        match.Round1 = new([KeyValuePair.Create("Game1", new MatchGameStateData("ida", "bo") { GameState = MatchGameState.Matching })]);
        if (place != "in the menu")
        {
            PWFParentPanel.OpenTournaments();
            Rest();
        }
        if (place == "in the lobby")
            TapAndRest("Headings/TabLobbyView");
        else if (place == "at a list above it")
            TapAndRest("Headings/Leaderboards");
        Host.IsBehind = place.StartsWith("at another program", StringComparison.Ordinal);
        if (place.EndsWith("into the game", StringComparison.Ordinal))
            GameSetup.Create().GameType = GameType.MultiPlayerPlayWithFriendsEliminationMatch;
        Assert.Equal((isWarned, false), (IsWarned(), IsWarned()));
        Step(seconds: 60);
        Assert.Equal(isWarned, IsWarned());
        if (!isWarned)
            return;
        Tap("Notice");
        Rest();
        Assert.Equal(EliminationMatchLobbyPanelViewType.GameLobbyView, EliminationMatchLobbyPanel.CurrentPanelViewType);
        Assert.Equal((true, false), (EliminationMatchLobbyPanel.Open is not null, WindowManager.WindowIsVisible));

        bool IsWarned()
        {
            Step(seconds: 5); // until the last notice has gone
            GlobalChatManager.RaiseEventFriendOnlineStatusChanged("bo", UserOnlineStatus.EliminationMatchReadyToPlay);
            Rest();
            return Host.Scenes.FindAll<Label>().Exists(static label => label.Text == "bo is waiting for you. Play now, or you lose this game.");
        }
    }
}
