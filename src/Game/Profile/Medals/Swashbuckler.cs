namespace Quarvel.Corvane;

/// <summary>A beginner who dares to meet a far better opponent is rewarded for it, more so when he wins.</summary>
public static class Swashbuckler
{
    public static SwashbucklerTier IsSwashbuckler(int yourRank, int otherRank) => (yourRank, otherRank) switch
    {
        ( < 7, > 16) => SwashbucklerTier.Gold,
        ( < 7, > 10) => SwashbucklerTier.Silver,
        _ => SwashbucklerTier.None,
    };

    public static int GetSwashbucklerScore(SwashbucklerTier tier, bool won)
    {
        var settings = ScoreSettings.Instance;
        return tier switch
        {
            SwashbucklerTier.Gold => won ? settings.SwashbucklerGoldWin : settings.SwashbucklerGoldLoss,
            SwashbucklerTier.Silver => won ? settings.SwashbucklerSilverWin : settings.SwashbucklerSilverLoss,
            _ => 0,
        };
    }
}
