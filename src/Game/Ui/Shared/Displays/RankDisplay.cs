namespace Quarvel.Corvane.Interface;

/// <summary>The sign of a player's rank. Who rests the pointer on it reads its name; above the highest one it tells the stars, too.</summary>
public sealed class RankDisplay : Component
{
    const float SignSize = 44;
    readonly Picture imageRank;
    int rank;

    RankDisplay(Picture imageRank) => this.imageRank = imageRank;

    public static RankDisplay Make(SceneObject parent, float size, string name = "Rank")
    {
        var sign = Kit.Picture(parent, null, size, size, name);
        var display = sign.Owner.Add(new RankDisplay(sign));
        return display.Explained(display.Explain);
    }

    /// <summary>Rank 0 is that of nobody.</summary>
    public void SetRank(int newRank)
    {
        rank = newRank;
        Owner.Active = rank > 0;
        imageRank.Image = rank > 0 ? QVHelper.GetRankIcon(rank) : null;
    }

    void Explain(SceneObject bubble)
    {
        var row = Kit.Row(bubble, "Rank");
        Kit.Picture(row, imageRank.Image, SignSize, SignSize);
        Kit.Subtitle(row, text: RuleSetSettings.GetLocalizedRankTitle(rank), name: "Title");
        if (rank > RuleSetSettings.MaxRank)
            Kit.Picture(row, QVHelper.GetDiamondSmallIcon(rank), SignSize, SignSize, "Stars");
    }
}
