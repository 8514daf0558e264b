/*
 * Shows lists of past matches and the boards of a single one. The data is laid down before the
 * window opens: the player's own history through MadeUp, rated matches on a made-up server started
 * without friends. ShowRated and ShowBoards do this for their screens, after Enter has set the
 * player's id.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>The matches of the past.</summary>
public sealed class Histories : EmptyHall
{
    internal override IEnumerator<Wait> Enter()
    {
        BAASManager.RegisteredBAASId = MadeUp.OwnId;
        return base.Enter();
    }

    public void PastMatches()
    {
        FriendsList.AddFriend("Marisol");
        MadeUp.RememberMatches();
        MatchHistoryListWindow.ShowWindow();
    }

    public void NoPastMatches() => MatchHistoryListWindow.ShowWindow();

    public void PastBoards()
    {
        MadeUp.SaveFleets();
        ShowBoards(0, isHidden: false);
    }

    /// <summary>The player has lost, and his opponent shows nothing that was not found.</summary>
    public void PastBoardsHidden() => ShowBoards(1, isHidden: true);

    public void PastRatedMatches() => ShowRated(MadeUp.RatedMatches());
    public void NoPastRatedMatches() => ShowRated([]);
    public void PastRatedMatchesFailed() => ShowRated(null);

    public void RatedGames()
    {
        MadeUpServer.Start([]).RatedGames = MadeUp.RatedGames();
        RatedGamesWindow.ShowWindow("IronTern", WindowPriority.None);
    }

    /// <summary>
    /// A filled list, an empty one and null are three cases: matches, none yet, and a request that
    /// failed.
    /// </summary>
    static void ShowRated(List<Record>? matches)
    {
        MadeUpServer.Start([]).RatedMatches = matches;
        BattleRatedMatchHistoryListWindow.ShowWindow();
    }

    static void ShowBoards(int number, bool isHidden)
    {
        // The index needs number + 1 matches: PastBoardsHidden passes 1, so two are remembered and
        // the second is shown.
        MadeUp.RememberMatches(number + 1);
        var match = new MatchHistoryData(MatchHistoryData.QuickmatchHistory[number]);
        Grids2DWindow.ShowWindow(
            match.MyPlayerData!.FleetSetup!, match.OpponentPlayerData!.FleetSetup!, isHidden, match.DestroyedUnits, WindowPriority.None);
    }
}
