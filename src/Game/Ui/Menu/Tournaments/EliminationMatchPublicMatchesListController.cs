namespace Quarvel.Corvane.Interface;

/// <summary>The list of the tournaments that anybody may join, numbered as they stand there.</summary>
public sealed class EliminationMatchPublicMatchesListController : Component
{
    const float LeastWidth = 400;
    readonly RowList rows;
    IReadOnlyList<PublicEliminationMatchSetupData> publicMatches = [];

    EliminationMatchPublicMatchesListController(RowList rows) => this.rows = rows;

    public static EliminationMatchPublicMatchesListController Make(SceneObject parent, string name = "Tournaments")
    {
        var rows = Kit.Rows(parent, name, cellWidth: LeastWidth);
        return rows.View.Owner.Add(new EliminationMatchPublicMatchesListController(rows));
    }

    public void Init(IReadOnlyList<PublicEliminationMatchSetupData> list)
    {
        publicMatches = list;
        DrawContent();
    }

    public void DrawContent()
    {
        rows.Clear();
        foreach (var (index, setup) in publicMatches.Index())
            setup.ListId = index + 1;
        rows.Add(publicMatches, PublicEliminationMatchEntry.Make, PublicEliminationMatchEntry.Height);
    }
}
