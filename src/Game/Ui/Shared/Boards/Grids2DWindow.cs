using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Both boards of a past match, and how the player's placement has fared, if he has saved it.</summary>
public sealed class Grids2DWindow : Window<Grids2DWindow, Grids2DWindow.Match>
{
    const float HeadingHeight = 24;
    const float HeadingGap = 6;
    Grid2D myGrid = null!;
    Grid2D opponentGrid = null!;
    Label textSetupStats = null!;

    public Grids2DWindow() => ReferenceWidthLandscape = 1060;

    /// <param name="opponentIsHidden">Whether the opponent's ships stay secret that were still afloat.</param>
    public static void ShowWindow(
        FleetSetup myFleetSetup, FleetSetup opponentFleetSetup, bool opponentIsHidden, IReadOnlyList<Record>? destroyedUnits,
        WindowPriority priority) =>
        Open(new Match(myFleetSetup, opponentFleetSetup, opponentIsHidden, destroyedUnits ?? []), priority);

    protected override void Build()
    {
        var body = BuildBody(new(new(0.03f, 0.04f), new(0.97f, 0.96f)));
        var room = Kit.Box(body, "Boards").Sized(share: 1);
        var panes = Kit.Panes(room);
        (myGrid, var heading) = MakeBoard("MY FLEET");
        textSetupStats = Kit.Note(heading, text: "", align: TextAlign.Right, name: "Stats").Sized(0, share: 1);
        (textSetupStats.Wraps, textSetupStats.Overflow) = (false, TextOverflow.Shrink);
        (opponentGrid, _) = MakeBoard("ENEMY FLEET");
        panes.Add(new FollowSize(default, Fit));
        BuildButtons(body, count: 0);

        (Grid2D Grid, SceneObject Heading) MakeBoard(string term)
        {
            var pane = Kit.Pane(panes, term, HeadingGap);
            (pane.Get<Column>()!.Stretches, pane.Get<Column>()!.Align) = (false, new(0.5f));
            var row = Kit.Row(pane, "Heading", HeadingHeight);
            Kit.Caption(row, term).Wraps = false;
            return (Grid2D.Make(pane, "Board"), row);
        }
    }

    /// <summary>Makes the boards as large as the window allows.</summary>
    void Fit(Vector2 room)
    {
        const float heading = HeadingHeight + HeadingGap;
        var side = Host.Current.Screen.IsLandscape
            ? MathF.Min((room.X - Look.Margin) / 2, room.Y - heading) : MathF.Min(room.X, ((room.Y - Look.Margin) / 2) - heading);
        foreach (var grid in new[] { myGrid, opponentGrid })
        {
            grid.Sized(side, side);
            grid.Owner.Parent!.Children.First().Sized(side);
        }
    }

    protected override void Fill(Match match)
    {
        textSetupStats.Text = Profile.GetFleetSetup(match.Own) is { } saved
            ? $"<b>{Markup.Escape(saved.Title)}</b>   {FleetSetupStats.TellMatches(saved)}" : "";
        myGrid.Init(match.Own);
        opponentGrid.Init(match.Opponent, match.IsHidden, match.Sunk);
    }

    public sealed record Match(FleetSetup Own, FleetSetup Opponent, bool IsHidden, IReadOnlyList<Record> Sunk);
}
