namespace Quarvel.Corvane.Interface;

/// <summary>A rated match of the past, as the server has noted it. What it has not noted stays out.</summary>
static class BattleRatedMatchHistoryListEntry
{
    public const float Height = 80;

    public static void Make(SceneObject row, Record matchData)
    {
        var match = new RecordReader(matchData);
        var opponent = match.Part("opponent");
        Kit.DressEntry(row);
        var end = Kit.Column(row, "End", 0).Sized(0, share: 1);
        if (match.Has("result"))
            MatchOutcome.Make(end, FinalResultData.ReadFactor(match.Double("result", 0)));
        if (match.Has("date"))
            Tell(end, MatchOutcome.Date(QVHelper.UnixTimestampToDateTime(match.Long("date", 0))), "Date");
        var against = Kit.Column(row, "Opponent", 0).Sized(0, share: 1.6f);
        Kit.Typed(against, opponent.Text("name") ?? "").Style = Look.Subtitle with { Size = 20 };
        if (opponent.Has("battleRating"))
            Tell(against, Texts.Of("History/Rating {rating}", ("rating", opponent.Int("battleRating", 0))), "Rating");
        if (FindEnding(match, opponent) is { } ending)
            Tell(against, Texts.Of(ending), "Ending").Tint = Look.Gold;
        if (!match.Has("newRating"))
            return;
        var after = match.Int("newRating", 0);
        var rating = Kit.Column(row, "Own", 0).Sized(76, share: 0);
        Kit.Figure(rating, Figures.Write(after), TextAlign.Right, "NewRating");
        // Between two matches a season may begin the rating anew, or a week cost a tier.
        if (after - match.Int("oldRating", after) is var change and not 0)
        {
            var delta = Tell(rating, Figures.WriteChange(change), "Change");
            (delta.Align, delta.Tint) = (TextAlign.Right, change < 0 ? Look.Warning : ColorPalette.Green);
        }
    }

    /// <summary>Who has left before the end, or given up. What the player has done himself goes before.</summary>
    static string? FindEnding(RecordReader match, RecordReader opponent) => match.Text("info") switch
    {
        "disconnected" => "Windows/desc_youDisconnected",
        "surrendered" => "Windows/desc_youSurrendered",
        _ when opponent.Has("surrendered") => "Windows/desc_opponentSurrendered",
        _ when opponent.Has("ai") && opponent.Text("ai") != "none" => "Windows/desc_opponentDisconnected",
        _ => null,
    };

    static Label Tell(SceneObject parent, string text, string name)
    {
        var label = Kit.Note(parent, text: text, name: name);
        (label.Wraps, label.Overflow) = (false, TextOverflow.Shrink);
        return label;
    }
}
