namespace Quarvel.Corvane;

/// <summary>
/// Places in the tournaments of a week bring points for frames, and those of a month for wings. Who reaches a step keeps its adornment, with
/// all that stand below it. Before there were points, they followed from the last place alone.
/// </summary>
public static class DecorationToAdornments
{
    const string ConvertedKey = "decor2AdornConverted";

    /// <summary>The lowest place that had a decoration; 1 is the best.</summary>
    const int LowestTier = 7;

    public static bool Converted
    {
        get => PlayerPrefsWrapper.GetBool(ConvertedKey);
        private set => PlayerPrefsWrapper.SetBool(ConvertedKey, value);
    }

    /// <summary>Takes the places out of what the server tells of the player, once on each device.</summary>
    public static void ConvertDecorationTiersToAdornments(Record statistics)
    {
        if (Converted)
            return;
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            var reader = new RecordReader(statistics);
            Award(reader.Int("decoQmWeek", 0), reader.Int("decoQmMonth", 0));
            Converted = true;
        });
    }

    /// <summary>Gives the player what the points that the server has counted are worth.</summary>
    public static void AwardReachedTiers(Record statistics)
    {
        var reader = new RecordReader(statistics);
        Award(TierOf("pointsDecoWeekly"), TierOf("pointsDecoMonthly"));

        int TierOf(string points) => Tournament.GetCurrentTierForDecoProgressPoints(reader.Int(points, 0));
    }

    /// <summary>What he owns already stays as it is.</summary>
    static void Award(int weekly, int monthly)
    {
        foreach (var tier in From(weekly))
            Profile.Instance.Frames.Add(new Frame(tier, DurableOwnType.Earned, isNew: true));
        foreach (var tier in From(monthly))
            Profile.Instance.OuterFrames.Add(new OuterFrame(tier, DurableOwnType.Earned, isNew: true));

        static IEnumerable<int> From(int best)
        {
            for (var tier = LowestTier; best is >= 1 and <= LowestTier && tier >= best; tier--)
                yield return tier;
        }
    }
}
