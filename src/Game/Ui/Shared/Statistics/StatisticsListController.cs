using PortraitFrame = Quarvel.Corvane.Frame;

namespace Quarvel.Corvane.Interface;

/// <summary>Writes a record into a list: a line for each figure, and what competitions have brought and can still bring.</summary>
sealed class StatisticsListController(RowList list)
{
    internal const float LineHeight = 42;
    const float SpacingHeight = 14;
    const float MedalHeight = 52;
    const float WonMedalHeight = 72;
    const float PrizeSize = 60;

    public RowList List => list;

    public void AddHeadline(string text) => list.Add(row =>
    {
        row.Name = "Headline";
        Kit.Caption(row, text: text).Owner.Element!.Fill(bottom: 4, top: 8);
    }, 34);

    /// <summary>Some lines that belong together, with a space behind them. Each row bears the name of its line.</summary>
    public void AddGroup(params IEnumerable<(string Name, string Title, string Value)> lines)
    {
        foreach (var (name, title, value) in lines)
            Add(name, title, value);
        list.Add(static row => row.Name = "Spacing", SpacingHeight);
    }

    void Add(string name, string title, string value) => list.Add(row =>
    {
        row.Name = name;
        BuildLine(row, title, value);
    }, LineHeight);

    /// <summary>Returns the figure.</summary>
    internal static Label BuildLine(SceneObject row, string title, string value)
    {
        Kit.Rule(row).Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), default, new(0, 1));
        var line = Kit.Row(row, "Line");
        var label = Kit.Text(line, text: title, name: "Title").Sized(0, share: 1);
        (label.Wraps, label.Overflow) = (false, TextOverflow.Shrink);
        var figure = Kit.Figure(line, value, TextAlign.Right, "Value");
        figure.Wraps = false;
        return figure;
    }

    /// <summary>How reliably he finishes what he begins.</summary>
    public void AddHonor(HumanPlayerData player)
    {
        if (!player.HasHonorGames)
            return;
        list.Add(row =>
        {
            row.Name = "HonorState";
            var line = Kit.Row(row, "Line");
            HonorDisplay.Make(line, 30).SetHonor(player);
            Kit.Subtitle(line, text: Honor.GetLocalizedColoredHonor(player.HonorState), name: "Value").Sized(0, share: 1);
        }, LineHeight);
    }

    /// <summary>The most valuable medals that he has won, and beside them some that he still can; a tap brings all.</summary>
    public void AddMedals(DetailedPlayerData player, Action open) => list.Add(row =>
    {
        const int shown = 6;
        row.Name = "WonMedals";
        row.Add(new Column { Spacing = 6, Padding = new(0, 0, 0, SpacingHeight) });
        Kit.Caption(row, "Medals");
        var line = Kit.Row(row, "Line", spacing: 0);
        var best = MedalEntry.MedalsOf(player).OrderByDescending(static medal => medal.Score).Select(static medal => medal.MedalType)
            .Where(Medal.SortedMedals.Contains).Concat(Medal.SortedMedals).Distinct().Take(shown);
        foreach (var type in best)
            MedalEntry.Make(line, type, WonMedalHeight).InitWithDetailedPlayerData(player);
        Kit.Sign(line, Icon.Next, Look.Quiet, 24);
        line.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        line.Add(new Button()).Clicked += open;
    }, MedalEntry.HeightWith(WonMedalHeight) + 30 + (2 * SpacingHeight));

    /// <summary>The best that he has won in championships, or in tournaments; who has won none sees below what there is to win.</summary>
    public void AddBestMedals(LeaderboardType board, ChampionshipStats won)
    {
        const int shown = 5;
        const float height = 76;
        if (!ChampionshipMedalDisplay.HasMedals(board, won))
            return;
        list.Add(row =>
        {
            row.Name = "Medals";
            ChampionshipMedalDisplay.Make(row, shown, height).Init(board, won);
        }, height + SpacingHeight);
    }

    /// <summary>The medals of all tiers of a competition. One that is still to win is only a shadow.</summary>
    public void AddMedals(Func<int, Image?> medal, Func<int, int> count) => list.Add(row =>
    {
        row.Name = "MedalCounts";
        var cells = Kit.Row(row, "Tiers", spacing: 0);
        for (var tier = 1; tier <= TournamentStats.Tiers; tier++)
        {
            var (won, places) = (count(tier), Tournament.NameTier(tier));
            var cell = Kit.Column(cells, $"MedalCount {tier}", 0).Sized(0, share: 1);
            Kit.Picture(cell, medal(tier), height: MedalHeight, name: "Medal")
                .Explained(bubble => Kit.Note(bubble, text: places, name: "Places").Tint = Look.Text);
            var label = Kit.Note(cell, text: won > 0 ? "× " + Figures.Write(won) : "", align: TextAlign.Center, name: "Count");
            (label.Wraps, label.Tint) = (false, Look.Text);
            label.Sized(height: 22);
            if (won == 0)
                cell.Add(new ElementGroup { Opacity = 0.3f });
        }
    }, MedalHeight + 30);

    /// <summary>The way to the next frame or wings, for which the places of a competition bring points.</summary>
    public void AddProgress(int points, bool isMonthly) => list.Add(row =>
    {
        row.Name = "Progress";
        var tier = Tournament.GetCurrentTierForDecoProgressPoints(points);
        var next = Tournament.GetNextHigherTier(tier);
        var line = Kit.Row(row, "Line");
        var way = Kit.Column(line, "Way", 4).Sized(0, share: 1);
        var needed = tier == 1 ? Texts.Of("MAX") : Figures.Write(Tournament.GetPointsForDecoProgressTier(next));
        Kit.Note(way, text: Texts.Of("{cur} of {max}", ("cur", Figures.Write(points)), ("max", needed)), name: "Points");
        Kit.Bar(way).SetBars(tier == 1 ? 1 : DecorationProgress.GetProgressBarValue(points), 0);
        if (next < 1)
            return;
        IDecoration prize = isMonthly ? new OuterFrame(next) : new PortraitFrame(next);
        var picture = Kit.Picture(line, null, PrizeSize, PrizeSize, "Prize");
        prize.LoadOnImageTarget(picture);
        picture.Explained(bubble => Kit.Note(bubble, text: prize.LocalizedTitle, name: "Title").Tint = Look.Text);
    }, PrizeSize + SpacingHeight);
}
