namespace Quarvel.Corvane.Interface;

/// <summary>All that the server has noted of each match, for whoever looks for cheats. He reads English.</summary>
sealed class RatedGamesListController(RowList list)
{
    public void DrawContent(GetRankedGames.Answer answer)
    {
        var opponents = ReadOpponents(answer.OpponentsMatchData);
        var games = answer.Games.Reverse().Select(static game => new RecordReader(Json.TryReadRecord(game.Text, out var read) ? read : [])).ToList();
        foreach (var met in games.Select(static game => game.Part("opponent")).GroupBy(static opponent => opponent.Text("id")).Where(static met => met.Count() > 1))
            Constants.LogDebug($"> {met.Count()} < {met.Key} {met.First().Text("name")}");
        list.Clear();
        list.Add(games, (row, game) => Make(row, game, opponents));
    }

    /// <summary>How the player stands against each opponent, by their ids; empty when nobody has told it.</summary>
    static Record ReadOpponents(Document? kept)
    {
        try
        {
            return Json.TryReadRecord(kept?.Text, out var entity) && entity.GetValueOrDefault("zpd_data") is string zipped
                ? QVZipper.UnzipObject(zipped) as Record ?? [] : [];
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return [];
        }
    }

    static void Make(SceneObject row, RecordReader game, Record opponents)
    {
        var opponent = game.Part("opponent");
        Kit.DressEntry(row);
        var result = game.Text("result") ?? "NA";
        var letter = Kit.Headline(row, text: result, name: "Result").Sized(44);
        (letter.Text, letter.Tint) = result switch
        {
            ['W', ..] => ("W", ColorPalette.Green),
            ['L', ..] => ("L", ColorPalette.Red),
            ['S', ..] => ("S", Look.Quiet),
            _ => (result, Look.Text),
        };
        var about = Kit.Column(row, "About", 0).Sized(0, share: 1);
        Kit.Typed(about, opponent.Text("name") ?? "").Style = Look.Subtitle with { Size = 20 };
        Tell("Id", opponent.Text("id"));
        Tell("Opponent", Join(("Rank: ", opponent.Text("rank")), ("Winstreak: ", opponent.Text("winStreak")), ("AI: ", opponent.Text("ai"))));
        if (opponents.GetValueOrDefault(opponent.Text("id") ?? "") is Record between)
            Tell("Between", Join(("W: ", new RecordReader(between).Text("w")), ("L: ", new RecordReader(between).Text("l"))));
        Tell("Medals", string.Concat(game.List("grantedMedals").OfType<Record>().Select(static medal => new Medal(medal))
            .Select(static medal => $"{medal.Title} ({medal.Score}) ")));
        var figures = Kit.Column(row, "Figures", 0).Sized(170, share: 0);
        Kit.Figure(figures, game.Text("score") ?? "-", TextAlign.Right, "Score");
        foreach (var (name, text) in ((string, string?)[])[("Date", game.Text("date")), ("Count", game.Text("count") ?? "-"), ("Turn", Join(("Turn ", game.Text("turn"))))])
            Tell(name, text, figures);
        if (Tell("Winstreak", Join(("Winstreak: ", game.Text("winStreak"))), figures) is { } streak
            && game.Int("winStreak", 0) >= Constants.WinsInARowNeededForOnFire)
            streak.Tint = ColorPalette.Green;

        Label? Tell(string name, string? text, SceneObject? column = null)
        {
            if (string.IsNullOrEmpty(text))
                return null;
            var label = Kit.Note(column ?? about, text: text, align: column is null ? TextAlign.Left : TextAlign.Right, name: name);
            label.IsRich = false;
            return label;
        }
    }

    static string Join(params ReadOnlySpan<(string Title, string? Value)> values)
    {
        var text = "";
        foreach (var (title, value) in values)
            text += value is null ? "" : $"{title}{value} ";
        return text.TrimEnd();
    }
}
