namespace Quarvel.Corvane.Interface;

/// <summary>The boosters and super boosters of the player, side by side. Those that he has none of do not show.</summary>
public static class BoosterOverview
{
    public static SceneObject Make(SceneObject parent)
    {
        var row = Kit.Row(parent, "Boosters", spacing: 8);
        CurrencyDisplay.Add(row, new BoosterDisplay());
        CurrencyDisplay.Add(row, new SuperBoosterDisplay());
        return row;
    }
}
