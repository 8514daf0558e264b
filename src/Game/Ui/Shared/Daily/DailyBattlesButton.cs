namespace Quarvel.Corvane.Interface;

/// <summary>The way to the daily battles, while there is a ship to win in them.</summary>
public sealed class DailyBattlesButton : Component
{
    public static DailyBattlesButton Make(SceneObject parent)
    {
        var button = Kit.SecondaryButton(parent, "Windows/Daily battles", DailyBattlesSettings.ShowWindow);
        return button.Owner.Add(new DailyBattlesButton());
    }

    /// <summary>A small one for a menu, which says when a ship waits.</summary>
    public static DailyBattlesButton MakeSmall(SceneObject parent)
    {
        var button = Kit.SquareButton(parent, Icon.Anchor, DailyBattlesSettings.ShowWindow, "DailyBattles").Explained("Windows/Daily battles");
        Kit.Badge(button.Owner, new BadgeSum { DailyShip = true });
        return button.Owner.Add(new DailyBattlesButton());
    }

    protected override void Created()
    {
        BattleUnitIndex.OnLoaded += OnIndexLoaded;
        Refresh();
    }

    protected override void Destroyed() => BattleUnitIndex.OnLoaded -= OnIndexLoaded;

    void OnIndexLoaded(BattleUnitIndex? index) => Refresh();
    void Refresh() => Owner.Active = DailyBattlesSettings.CanShowWindow && DailyBattlesSettings.IsActive;
}
