/*
 * Covers the player's saved fleets: their order in the list, renaming, deleting, saving, and
 * choosing one for the board. Save writes fleets straight into the profile before the menu opens,
 * the tests then act through the windows, and Titles reads the profile back, so what is checked is
 * what was stored and not just what is shown.
 */
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Ui.Battle;

public sealed class SavedFleetsTests : MenuTest
{
    /// <summary>
    /// Favourites A and b lead in each case, and the order works within the two groups. By win rate
    /// A has 2 of 3 and b none, then B has 1 of 2 and c 0 of 3. By games played c with 3 passes B
    /// with 2. Without an order both groups stay as saved.
    /// </summary>
    [Theory]
    [InlineData(FleetSetupSortType.None, "b A c B new")]
    [InlineData(FleetSetupSortType.WinRate, "A b B c new")]
    [InlineData(FleetSetupSortType.TotalGames, "A b c B new")]
    [InlineData(FleetSetupSortType.Name, "A b B c new")]
    public void Favourites_come_first_whatever_the_order(FleetSetupSortType order, string expected)
    {
        Save(("b", true, 0, 0), ("c", false, 0, 3), ("A", true, 2, 1), ("B", false, 1, 1), ("new", false, 0, 0));
        FleetSetupListController.CurrentSortType = order;
        Assert.Equal(expected, string.Join(' ', new FleetSetupListController(FleetSetupType.Standard).Sorted.Select(static setup => setup.Title)));
    }

    [Fact]
    public void A_fleet_is_renamed_and_deleted_from_the_list()
    {
        Save(("First", false, 3, 1), ("Second", false, 0, 0));
        OpenMenu();
        TapAndRest("Tabs/Fleet");
        TapAndRest("MY FLEETS");
        // Three wins in four games make 75%.
        Assert.Equal("3 : 1   75%", Find<Label>("First/Texts/Record").Text);
        TapAndRest("First/Rename");
        TextInputWindow.Instance.SetInputField("Home fleet", 0);
        Answer("OK");
        TapAndRest("Second/Delete");
        Answer("Delete");
        Assert.Equal(["Home fleet"], Titles());
        // The row is found by its title, so its object has to take the new name too.
        Assert.Equal("Home fleet", Find("Home fleet").Name);

        TapAndRest("Home fleet/Delete");
        Answer("No");
        Assert.Equal(["Home fleet"], Titles());
    }

    [Fact]
    public void A_fleet_without_a_name_is_saved_too_and_at_once()
    {
        OpenMenu();
        TapAndRest("Tabs/Fleet");
        TapAndRest("SAVE");
        TextInputWindow.Instance.SetInputField(" ", 0);
        Answer("OK");
        // The titles are read after a restart, so a fleet that was kept in memory alone would be
        // missing.
        RestartProcess();
        Assert.Equal(["My fleet"], Titles());
    }

    [Fact]
    public void What_is_chosen_after_the_window_has_turned_reaches_the_board()
    {
        Save(("North", false, 0, 0));
        OpenMenu();
        TapAndRest("Tabs/Fleet");
        // Moves the ships away from the default setup, so that finding the default later shows
        // that North has reached the board.
        TapAndRest("RANDOM");
        TapAndRest("MY FLEETS");
        Host.Screen.Resize(540, 960);
        Rest();
        TapAndRest("Content/North");
        var board = Host.Scenes.Find<BattleStage>()!.Board(1);
        Assert.True(board.GetFleetSetup().CompareIsSame(FleetSetup.DefaultFleetSetup(FleetSetupType.Standard)));
        TapAndRest("FLEET OPTIONS");
        Host.Screen.Resize(1280, 720);
        Rest();
        Tap("GameOptionsWindow/Content/Classic");
        Answer("Close");
        // The board was fetched before the second turn of the window, so this same object has to
        // outlive it and still hear of the choice.
        Assert.Equal(FleetSetupType.Classic, board.GetFleetSetup().FleetSetupType);
    }

    static IEnumerable<string?> Titles() => Profile.GetFleetSetupList(FleetSetupType.Standard).Select(static setup => setup.Title);

    static void Save(params (string Title, bool IsFavourite, int Wins, int Losses)[] fleets) => Profile.SetFleetSetupList(
        [.. fleets.Select(static fleet => new FleetSetup(FleetSetup.DefaultFleetSetup(FleetSetupType.Standard))
        {
            Title = fleet.Title, IsFavourite = fleet.IsFavourite, Wins = fleet.Wins, Losses = fleet.Losses,
        })], FleetSetupType.Standard);
}
