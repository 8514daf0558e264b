using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// What a match has brought besides medals, each with its own sign and light. There are few places, so achievements that come in numbers
/// take turns in one of them.
/// </summary>
sealed class ResultsNews : Component
{
    public const float RowHeight = 54;
    const float SignSize = 34;
    const float LightSize = 120;
    const float FadeSeconds = 0.25f;
    readonly List<SceneObject> places = [];

    /// <summary>Side by side in one row.</summary>
    public required int Columns { get; init; }
    public required int Rows { get; init; }
    public required FinalResultData Result { get; init; }

    public float Height => (Rows * RowHeight) + ((Rows - 1) * Look.Gap);

    /// <summary>Answers the seconds from each entry to the next.</summary>
    public IEnumerable<float> Present(float stepDuration)
    {
        var earned = Result.Achievements.ConvertAll(AchievementRegistry.GetDefinition);
        var others = GetOthers().Take((Columns * Rows) - Math.Min(earned.Count, 1)).ToList();
        var takeTurns = earned.Count > (Columns * Rows) - others.Count;
        MakePlaces(others.Count + (takeTurns ? 1 : earned.Count));
        var next = 0;
        (Label Title, Label Text) shown = (null!, null!);
        foreach (var achievement in earned)
        {
            if (takeTurns && next > 0)
                shown.Title.Text = achievement.Title;
            else
            {
                var place = places[next++];
                shown = Show(place, Icon.Trophy, Look.Gold, achievement.Title, Texts.Of("Achievements/Achievement"));
                LetTouch(place, SGNManager.Instance.OpenAchievements);
                if (!takeTurns)
                    place.Get<Button>()!.Explained(bubble => Kit.Note(bubble, text: achievement.Task));
            }
            yield return Sound(stepDuration * (takeTurns ? 0.5f : 0.75f));
        }
        if (takeTurns)
            (shown.Title.Text, shown.Text.Text) = (Texts.Of("Achievements/{count} achievements", ("count", earned.Count)), Texts.Of("Achievements/See them all"));
        foreach (var (icon, color, title, text, offer) in others)
        {
            var place = places[next++];
            var note = Show(place, icon, color, title, text).Text;
            if (offer is not null)
                LetTouch(place, () => Sell(offer, note));
            yield return Sound(stepDuration * 0.75f);
        }
    }

    static float Sound(float stepDuration)
    {
        if (!Options.GameOptions.EnableFastResultsScreen)
            SoundManager.PlayMedalPresentedSound();
        return stepDuration;
    }

    internal static void LetTouch(SceneObject place, Action touched)
    {
        place.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        place.Add(new Button()).Clicked += touched;
    }

    static void Sell(Blueprint ship, Label note)
    {
        if (ShipPurchase.IsWithinReach(ship))
            ShipPurchase.Ask(ship, note.WhileAlive<Blueprint>(_ => note.Text = Texts.Of("Windows/COMPLETED!")));
    }

    /// <summary>A ship that the player can have since this match, by what he has found for her or for any.</summary>
    Blueprint? FindShipWithinReach(List<ShipFind> finds)
    {
        var before = FreeBlueprintCurrency.Amount - ShipFind.CountUniversal(Result)
            - Result.Milestones.Where(static gift => gift.RewardType == RewardType.UniBlueprints).Sum(static gift => gift.Amount);
        return ShipPurchase.FindNearest(ship =>
            ship.RemainingBlueprints + finds.Where(find => find.Before.IsSameShip(ship)).Sum(static find => find.Amount + find.Boost) > before);
    }

    IEnumerable<(Icon Icon, Rgba Color, string Title, string Text, Blueprint? Offer)> GetOthers()
    {
        var finds = ShipFind.Of(Result);
        if (FindShipWithinReach(finds) is { } near)
            yield return (
                Icon.Ship, Look.Gain, near.GetLocalizedUnitTypeName(), Texts.Of("Windows/Yours for {amount} blueprints", ("amount", near.RemainingBlueprints)),
                near);
        if (Result.Milestones is [var first, ..] gifts)
        {
            var (sign, color) = first switch
            {
                { Adornment: not null } => (Icon.Medal, Look.Gold),
                { RewardType: RewardType.Gold } => (Icon.Gold, Look.Gold),
                _ => (Icon.Blueprint, Look.Foam),
            };
            yield return (sign, color, string.Join(", ", gifts.Select(Write)), Texts.Of("Windows/Milestone reached"), null);
        }
        if (GameSetup.Instance.GameType == GameType.MultiPlayerBattleRatingMatch && Result.PreviousBattleRating >= 0)
            yield return (
                Icon.Star, Look.Gain, Figures.WriteChange(Result.NewBattleRating - Result.PreviousBattleRating),
                $"{Texts.Of("Battle rating")}: {QVHelper.GetScoreFormat(Result.NewBattleRating)}", null);
        // A page of its own tells more about what was found.
        if (finds.FindLast(static find => find.IsCompleted) is { } ship)
            yield return (Icon.Ship, Look.Gain, ship.Before.GetLocalizedUnitTypeName(), Texts.Of("Windows/COMPLETED!"), null);
        else if (finds.Count > 0)
            yield return (
                Icon.Blueprint, Look.Foam, WriteBlueprints(finds.Sum(static find => find.Amount + find.Boost)),
                Texts.Of("Windows/for {count} ships", ("count", finds.Count)), null);
        else if (ShipFind.CountUniversal(Result) is > 0 and var universal)
            yield return (Icon.Blueprint, Look.Foam, WriteBlueprints(universal), Texts.Of("Windows/for any ship"), null);
    }

    static string Write(RewardExperienceMilestoneData gift) =>
        gift.Adornment?.LocalizedTitle ?? (gift.RewardType == RewardType.Gold ? Texts.Of("Windows/+ {amount} gold", ("amount", gift.Amount)) : WriteBlueprints(gift.Amount));

    static string WriteBlueprints(long amount) => Texts.Of("Windows/+ {amount} blueprints", ("amount", amount));

    void MakePlaces(int count)
    {
        var rows = Kit.Column(Owner, "Rows");
        rows.Get<Column>()!.Align = new(0.5f);
        foreach (var some in Enumerable.Range(0, count).Chunk(Columns))
        {
            var row = Kit.Row(rows, "Row", RowHeight);
            // Few entries stand in the middle.
            var aside = (Columns - some.Length) / 2f;
            Kit.Space(row, aside);
            foreach (var place in some)
                places.Add(Kit.Row(row, $"News{place + 1}").Sized(0, RowHeight, 1));
            Kit.Space(row, aside);
        }
    }

    static (Label Title, Label Text) Show(SceneObject place, Icon icon, Rgba color, string title, string text)
    {
        var sign = Kit.Box(place, "Sign", SignSize + Look.Gap, SignSize);
        Kit.Glow(sign, color.WithAlpha(0.5f), LightSize, LightSize);
        Kit.Sign(sign, icon, color, SignSize);
        var words = Kit.Column(place, "Words", 0).Sized(0, share: 1);
        words.Get<Column>()!.Align = new(0.5f);
        var (upper, lower) = (Kit.Subtitle(words, text: title, name: "Title"), Kit.Note(words, text: text, name: "Text"));
        upper.Style = Look.Subtitle with { Size = 22 };
        foreach (var label in new[] { upper, lower })
            (label.Wraps, label.Overflow) = (false, TextOverflow.Shrink);
        place.Add(new ElementGroup { Opacity = 0 }).FadeTo(1, FadeSeconds);
        place.Pose.Scale = new Vector3(1.2f);
        place.ScaleTo(1, FadeSeconds).With(Ease.OutCubic);
        return (upper, lower);
    }
}
