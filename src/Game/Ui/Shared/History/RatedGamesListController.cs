using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>All that the server has noted of each match, for whoever looks for cheats.</summary>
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
        var match = Kit.Column(row, "Match", 0).Sized(0, share: 1);
        MakeResult(match, game.Text("result") ?? "");
        Kit.Typed(match, opponent.Text("name") ?? "").Style = Look.Subtitle with { Size = 20 };
        Tell(match, "Opponent", Join(
            opponent.Has("rank") ? Texts.Of("Rank {rank}", ("rank", opponent.Int("rank", 0))) : null, TellStreak(opponent)));
        if (Enum.TryParse<Difficulty>(opponent.Text("ai"), ignoreCase: true, out var level))
            Tell(match, "Computer", Texts.Of("History/Finished by the computer: {level}", ("level", LocalizeHelper.Localize(level, LocalizeType.Name))));
        if (opponents.GetValueOrDefault(opponent.Text("id") ?? "") is Record between)
        {
            var balance = new RecordReader(between);
            Tell(match, "Between", $"{Texts.Of("History/Overall")} {Texts.Of("{won} : {lost}", ("won", balance.Text("w")), ("lost", balance.Text("l")))}");
        }
        Tell(match, "Medals", string.Join(", ", game.List("grantedMedals").OfType<Record>().Select(static medal => new Medal(medal))
            .Select(static medal => $"{medal.Title} ({Figures.WriteChange(medal.Score)})")));
        Tell(match, "Id", opponent.Text("id")).IsRich = false;
        var figures = Kit.Column(row, "Figures", 0).Sized(170, share: 0);
        Kit.Figure(figures, game.Has("score") ? QVHelper.GetScoreFormat(game.Int("score", 0)) : "-", TextAlign.Right, "Score");
        TellFigure("Date", DateTimeOffset.TryParse(game.Text("date"), CultureInfo.InvariantCulture, out var date)
            ? MatchOutcome.Date(date.LocalDateTime) : null);
        TellFigure("Count", game.Has("count") ? Texts.Of("History/Match {number}", ("number", game.Int("count", 0))) : null);
        TellFigure("Turn", game.Has("turn") ? Texts.Of("Turn {turn}", ("turn", game.Int("turn", 0))) : null);
        if (game.Int("winStreak", 0) >= Constants.WinsInARowNeededForOnFire)
            TellFigure("Winstreak", TellStreak(game)).Tint = ColorPalette.Green;
        else
            TellFigure("Winstreak", TellStreak(game));

        Label TellFigure(string name, string? text)
        {
            var label = Tell(figures, name, text);
            label.Align = TextAlign.Right;
            return label;
        }
    }

    static void MakeResult(SceneObject parent, string result)
    {
        if (result is ['S', ..])
            Kit.Subtitle(parent, "History/Surrendered", name: "Result").Tint = Look.Quiet;
        else if (result is ['W' or 'L', ..])
            MatchOutcome.Make(parent, result[0] == 'W' ? GameOverResult.Win : GameOverResult.Loss);
        else
            Kit.Subtitle(parent, text: result.Length > 0 ? result : "-", name: "Result");
    }

    static string? TellStreak(RecordReader player) =>
        player.Has("winStreak") ? Texts.Of("History/Wins in a row: {count}", ("count", player.Int("winStreak", 0))) : null;

    /// <summary>A line that has nothing to say takes no room.</summary>
    static Label Tell(SceneObject parent, string name, string? text)
    {
        var label = Kit.Note(parent, text: text ?? "", name: name);
        label.Owner.Active = label.Text.Length > 0;
        return label;
    }

    static string Join(params IEnumerable<string?> parts) => string.Join(" · ", parts.OfType<string>());
}
