namespace Quarvel.Corvane.Interface;

/// <summary>One medal and how often a player has won it. One that he has not is only a shadow.</summary>
public sealed class MedalEntry : Component
{
    /// <summary>The width of a medal's picture in parts of its height.</summary>
    public const float Proportion = 2 / 3f;
    const float CountHeight = 22;
    readonly MedalType medalType;
    readonly Picture imageMedal;
    readonly Label countMedal;

    MedalEntry(SceneObject holder, MedalType type, float height)
    {
        medalType = type;
        imageMedal = Kit.Picture(holder, Medal.GetSprite(type), height: height, name: "Medal").Explained(Explain);
        countMedal = Kit.Note(holder, text: "", align: TextAlign.Center, name: "Count").Sized(height: CountHeight);
        (countMedal.Wraps, countMedal.Tint) = (false, Look.Text);
    }

    /// <summary>How a medal looks that is still to win.</summary>
    public static Rgba Missing { get; } = Look.Ink.WithAlpha(0.55f);

    public static float HeightWith(float picture) => picture + CountHeight;

    public static MedalEntry Make(SceneObject parent, MedalType type, float height)
    {
        var holder = Kit.Column(parent, type.ToString(), 0).Sized(0, share: 1);
        return holder.Add(new MedalEntry(holder, type, height));
    }

    public void InitWithDetailedPlayerData(DetailedPlayerData player)
    {
        var medal = MedalsOf(player).FirstOrDefault(medal => medal.MedalType == medalType);
        imageMedal.Tint = medal is null ? Missing : Rgba.White;
        countMedal.Text = medal is { IsUnique: false, Count: > 0 } ? "× " + Figures.Write(medal.Count) : "";
    }

    /// <summary>The player's own are those of his profile, which are newer than any record of him.</summary>
    public static IReadOnlyList<Medal> MedalsOf(DetailedPlayerData player) =>
        player.IsLocalPlayer || (player.Id is { } id && id == Profile.UniqueId) ? Profile.Instance.Medals : player.Medals ?? [];

    void Explain(SceneObject bubble)
    {
        Kit.Subtitle(bubble, text: new Medal(medalType).Title, name: "Title");
        Kit.Note(bubble, text: Medal.GetDescription(medalType), name: "Description").Tint = Look.Text;
    }
}
