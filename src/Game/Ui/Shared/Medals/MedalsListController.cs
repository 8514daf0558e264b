namespace Quarvel.Corvane.Interface;

/// <summary>Medals in their order, each with what earns it and how often it was won.</summary>
public sealed class MedalsListController : Component
{
    const float LeastWidth = 420;
    const float PictureHeight = 84;
    const float Height = 88;
    const float HeightWithRequirement = 112;

    MedalsListController(RowList rows) => Rows = rows;

    internal RowList Rows { get; }

    public static MedalsListController Make(SceneObject parent, string name = "List")
    {
        var rows = Kit.Rows(parent, name, spacing: Look.Gap, cellWidth: LeastWidth);
        return rows.View.Owner.Add(new MedalsListController(rows));
    }

    /// <summary>Shows all that the player has or can win.</summary>
    public void DrawContent() => DrawContent(Profile.Instance.Medals, showHidden: true);

    /// <param name="medals">What was won.</param>
    /// <param name="showHidden">Whether the others show, too, as shadows. What can only be given stays a surprise.</param>
    public void DrawContent(IReadOnlyList<Medal> medals, bool showHidden)
    {
        Rows.Clear();
        foreach (var type in Medal.SortedMedals)
        {
            if (medals.FirstOrDefault(medal => medal.MedalType == type) is { } won)
                Add(won, isWon: true);
            else if (showHidden && type != MedalType.DiamondStar)
                Add(new Medal(type, 0), isWon: false);
        }
    }

    void Add(Medal medal, bool isWon) =>
        Rows.Add(row => Build(row, medal, isWon), medal.Requirement is null ? Height : HeightWithRequirement);

    static void Build(SceneObject row, Medal medal, bool isWon)
    {
        row.Name = medal.MedalType.ToString();
        row.Add(new Row { Padding = new(0, 0, Look.Gap, 0), Spacing = Look.Margin, Stretches = false, Align = new(0, 0.5f) });
        var picture = Kit.Picture(row, medal.Sprite, PictureHeight * MedalEntry.Proportion, PictureHeight, "Medal");
        var texts = Kit.Column(row, "Texts", 2).Sized(0, share: 1);
        var title = Kit.Subtitle(texts, text: medal.Title, name: "Title");
        title.Tint = isWon ? Look.Gold : Look.Quiet;
        var description = Kit.Note(texts, text: medal.Description, name: "Description");
        if (isWon)
            description.Tint = Look.Text;
        else
            picture.Tint = MedalEntry.Missing;
        if (medal.Requirement is { } requirement)
            Kit.Note(texts, text: requirement, name: "Requirement");
        if (!medal.IsUnique && medal.Count > 0)
            Kit.Figure(row, "× " + Figures.Write(medal.Count), TextAlign.Right, "Count").Wraps = false;
    }
}
