namespace Brinewake.Gallery.Halls;

public sealed partial class Rewards
{
    /// <summary>The first battle of a newcomer has just ended.</summary>
    public IEnumerator<Wait> DailyBattles() => ShowBattles(1, isAfterMatch: true);

    /// <summary>Three of them win a ship.</summary>
    public IEnumerator<Wait> DailyBattlesDue() => ShowBattles(3, isAfterMatch: false);

    public IEnumerator<Wait> DailyBattlesClaimed()
    {
        var steps = ShowBattles(3, isAfterMatch: false);
        while (steps.MoveNext())
            yield return steps.Current;
        Host.Current.Scenes.FindObject(static part => part.Name == "Claim")!.Get<Button>()!.Click();
        yield return Wait.Seconds(2);
    }

    /// <summary>Who has many ships already goes a longer way.</summary>
    public IEnumerator<Wait> DailyBattlesLong()
    {
        LendVideo();
        BattleUnitIndex.Load();
        foreach (var ship in BattleUnitIndex.Instance.GetAllUnits().Take(5))
        {
            var won = new Blueprint(ship.UnitType, ship.FleetType, ship.Id);
            won.Complete();
            Profile.Instance.Blueprints.Add(won);
        }
        return ShowBattles(4, isAfterMatch: true);
    }

    static IEnumerator<Wait> ShowBattles(int battles, bool isAfterMatch)
    {
        BattleUnitIndex.Load();
        DailyBattlesSettings.Forget();
        DailyBattlesSettings.OnInit();
        for (var battle = 0; battle < battles; battle++)
            DailyBattlesSettings.OnGameOverProcessFinalResults(new GameSetup { GameType = GameType.SinglePlayer }, new FinalResultData());
        DailyBattlesWindow.ShowWindow(isAfterMatch);
        yield return Wait.Seconds(3);
    }
}
