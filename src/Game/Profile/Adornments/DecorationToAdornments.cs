namespace Quarvel.Corvane;

/// <summary>
/// Frames and wings once followed from a player's place in the tournaments of a week and a month. Who had some keeps them as his own,
/// with all that stand below them.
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
            foreach (var tier in From(reader.Int("decoQmWeek", 0)))
                Profile.Instance.Frames.Add(new Frame(tier, DurableOwnType.Earned, isNew: true));
            foreach (var tier in From(reader.Int("decoQmMonth", 0)))
                Profile.Instance.OuterFrames.Add(new OuterFrame(tier, DurableOwnType.Earned, isNew: true));
            Converted = true;
        });

        static IEnumerable<int> From(int best)
        {
            for (var tier = LowestTier; best is >= 1 and <= LowestTier && tier >= best; tier--)
                yield return tier;
        }
    }
}
