namespace Quarvel.Corvane;

/// <summary>A tier of a championship and how often the player has reached it. Of knockout matches the tier names the kind.</summary>
public sealed record ChampionshipMedal(LeaderboardType LeaderboardType, LeaderboardChampionshipType ChampionshipType, int Tier, int Count)
{
    public bool IsValid => Tier is >= 1 and <= ChampionshipMedalContent.Tiers;

    bool IsOfElimination => LeaderboardType == LeaderboardType.EliminationMatch;

    public Image? GetSprite() => Host.Current.Assets.Load<Image>(ChampionshipMedalContent.PicturePath + (IsOfElimination
        ? $"EliminationMatchMedal{PlayersOfElimination}Player"
        : FormattableString.Invariant($"{(ChampionshipType == LeaderboardChampionshipType.Championship ? "Championship" : "Weekly")}_Tier_{Tier}")));

    public string GetPlacementDescription() =>
        IsOfElimination ? Texts.Of($"Social/placementDescription_{PlayersOfElimination}players") : Tournament.NameTier(Tier);

    int PlayersOfElimination => (LeaderboardEliminationMatchType)Tier == LeaderboardEliminationMatchType.EightPlayersWinners ? 8 : 4;
}
