/*
 * Runs the results page for found plans, from the first drawing of a ship to the bonus of a video.
 * Created collects the finds and prepares the first ship; Tell then plays them in order and yields
 * the pause after each step. One FoundShipView is reused for every ship, while foundShips gathers
 * a small card for each ship already told. ShowOthers keeps the two in step by hiding the card
 * whose ship is in the large view. A bonus arrives by event, is booked in the profile and in
 * Result, and is then played card by card.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The plans that the match has brought, ship after ship.</summary>
sealed class FoundBlueprintsShow(FinalResultData result, bool isWide, HashSet<ResultsPage> watched)
    : ResultsShow(ResultsPage.FoundBlueprints, result, isWide)
{
    /// <summary>
    /// Grows by one card after each ship's turn, so it is shorter than finds until the telling is
    /// over. The video bonus goes to the ships in this list, not to those in finds.
    /// </summary>
    readonly List<FoundShipCard> foundShips = [];
    List<ShipFind> finds = [];
    /// <summary>
    /// Stays null when no ship was found. The places that use it with "!" are reached only through
    /// a find or a card, which cannot exist in that case.
    /// </summary>
    FoundShipView? shipView;
    UniBlueprintListEntry? foundUniversal;

    /// <summary>On a wide screen the name of a ship is long enough to reach below a message. Without one there are still buttons.</summary>
    public override float HeadHeight =>
        !IsWide ? base.HeadHeight : shipView is not null ? FoundShipView.WideHeadHeight : Look.Margin + Look.TouchHeight;

    /// <summary>The first ship is drawn while the player still reads what comes before it.</summary>
    protected override void Created()
    {
        // Subscribed before the early return, so that Destroyed has a handler to remove even when
        // no ship was found. The event belongs to the type and outlives the page, so a handler
        // left on it would still be called afterwards.
        BlueprintInstantBonus.On_BlueprintBonusInstantBonusReceived += OnReceivedInstantBlueprintBonus;
        finds = ShipFind.Of(Result);
        if (finds.Count == 0)
            return;
        shipView = Kit.Box(Owner, "Ship").Add(new FoundShipView { IsWide = IsWide });
        // The button stands one gap above the strip of cards. On a high screen the strip itself
        // lies above the foot, hence the extra FootHeight and gap.
        shipView.Actions.Element!.Place(
            new(0.5f, 0), new(0.5f, 0), new(0.5f, 0),
            new(0, DotsHeight + FindHeight + Look.Gap + (IsWide ? 0 : FootHeight + Look.Gap)), new(260, Look.ButtonHeight));
        // Find is read at the click, not here, so this one button serves whichever ship is in view
        // by then.
        Kit.SecondaryButton(shipView.Actions, "ADD TO FLEET", () => EquipShipWindow.ShowWindow(shipView.Find!.Owned), name: "Equip");
        shipView.Prepare(finds[0]);
    }

    protected override void Destroyed() =>
        BlueprintInstantBonus.On_BlueprintBonusInstantBonusReceived -= OnReceivedInstantBlueprintBonus;

    public override IEnumerable<float> Tell() => PresentResultsPageFoundBlueprints(StepDuration);

    /// <summary>What was found on the enemy's board, one after the other. All of it is the player's already.</summary>
    IEnumerable<float> PresentResultsPageFoundBlueprints(float stepDuration)
    {
        // Counted before the first pause because the empty page depends on both numbers: universal
        // plans alone still get a page of their own.
        var universal = ShipFind.CountUniversal(Result);
        if (finds.Count == 0 && universal == 0)
        {
            yield return ShowNothingFound(stepDuration);
            yield break;
        }
        yield return stepDuration * 0.25f;
        if (!Options.GameOptions.EnableFastResultsScreen)
            SoundManager.PlayVoiceOverBlueprintsFoundResultsScreen();
        if (finds.Count == 0)
        {
            yield return ShowOnlyUniversal(universal, stepDuration);
            yield break;
        }
        var strip = MakeStrip();
        MakeHelp();
        if (universal > 0)
        {
            foundUniversal = Kit.Box(strip, "Universal").Sized(118, FindHeight).Add(new UniBlueprintListEntry());
            foundUniversal.AnimateCount(universal, stepDuration);
            yield return stepDuration;
        }
        foreach (var find in finds)
        {
            shipView!.Begin(find);
            // The next ship is prepared while this one plays. "is var next" always matches and
            // merely names the index: with three finds the last pass gives 3, which is not below
            // Count, so nothing is prepared.
            if (finds.IndexOf(find) + 1 is var next && next < finds.Count)
                shipView.Prepare(finds[next]);
            yield return stepDuration * 0.5f;
            shipView.Grow(stepDuration);
            // A completed ship puts to sea before the next one comes.
            yield return stepDuration * (find.IsCompleted ? 2.5f : 1.25f);
            // The card comes only after the ship has had its turn, and ShowOthers hides it at once
            // while its ship still fills the view. It appears when a later ship has taken over.
            foundShips.Add(MakeCard(strip, find));
            ShowOthers();
        }
        // Offered after the loop, since the bonus is handed out through foundShips, and only if no
        // universal plans turned up. On a high screen the button must also clear the strip, hence
        // FindHeight and another gap.
        if (universal == 0)
            OfferVideo(
                watched, Texts.Of("Windows/+{bonus} for each ship", ("bonus", BlueprintInstantBonus.BonusInstantMultiple)),
                new(1, DotsHeight + FootHeight + Look.Gap + (IsWide ? 0 : FindHeight + Look.Gap)), BlueprintInstantBonus.WatchVideo);
    }

    float FindHeight => IsWide ? 118 : 132;

    /// <summary>
    /// Builds the page at once and returns the pause, which the caller yields; ShowOnlyUniversal
    /// works the same way.
    /// </summary>
    float ShowNothingFound(float stepDuration)
    {
        MakeHelp();
        var body = MakeBody();
        body.Get<Column>()!.Align = new(0.5f);
        // So one sees what to look for.
        HelpPictures.Draw(InstructionsPageType.BlueprintsGeneralConcept, Kit.Box(Kit.Box(body, "Picture", height: 270), "Board", width: 486));
        Kit.Headline(body, "Windows/No blueprints found", align: TextAlign.Center).Owner.PunchScale(new(0.1f), stepDuration * 0.5f, 10);
        Kit.Text(body, "Windows/They lie hidden on the enemy's board.", align: TextAlign.Center);
        return stepDuration * 0.5f;
    }

    float ShowOnlyUniversal(int universal, float stepDuration)
    {
        MakeHelp();
        var body = MakeBody();
        body.Get<Column>()!.Align = new(0.5f);
        var place = Kit.Box(body, "Sign", height: 160);
        Shine.Behind(place, 760);
        Kit.Sign(place, Icon.Blueprint, Look.Foam, 160);
        var amount = Kit.BigFigure(body, "", TextAlign.Center, "Universal");
        (amount.Tint, amount.Style) = (Look.Gain, Look.BigFigure with { Size = 80 });
        // The count takes one step and the returned pause is 1.25 steps, so the final figure
        // stands for a quarter step before the telling ends.
        Tween.Whole(amount, 0, universal, stepDuration, count => amount.Text = "+" + QVHelper.GetScoreFormat(count));
        Kit.Headline(body, "Windows/Universal blueprints", align: TextAlign.Center);
        Kit.Text(body, "Windows/They fit any ship.", align: TextAlign.Center);
        return stepDuration * 1.25f;
    }

    void MakeHelp()
    {
        var help = Kit.SquareButton(Owner, Icon.Help, static () => BlueprintsInfoWindow.ShowWindow());
        help.Owner.Element!.Place(Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin), new(Look.ButtonHeight, Look.TouchHeight));
        if (!AdsManager.IsRewardedVideoAvailable)
            return;
        var boosters = Kit.SquareButton(
            Owner, Icon.Flame, static () => BoosterShopWindow.ShowWindow(nameof(GameResultsPanel)), "Boosters");
        boosters.Explained("Windows/Boosters");
        // Shifted left by the width of the help button and a gap, so the two stand side by side in
        // the top right corner.
        boosters.Owner.Element!.Place(
            Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin - Look.ButtonHeight - Look.Gap, -Look.Margin),
            new(Look.ButtonHeight, Look.TouchHeight));
    }

    SceneObject MakeStrip()
    {
        var strip = Kit.Row(Owner, "Finds");
        // On a wide screen the strip shares its height with the foot and gives up FootWidth, a gap
        // and two margins of its width. On a high screen it has the full width and lies above the
        // foot.
        if (IsWide)
            strip.Element!.Place(
                default, new(1, 0), default, new(Look.Margin, DotsHeight), new(-FootWidth - Look.Gap - (2 * Look.Margin), FindHeight));
        else
            strip.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, DotsHeight + FootHeight + Look.Gap), new(-2 * Look.Margin, FindHeight));
        return strip;
    }

    FoundShipCard MakeCard(SceneObject strip, ShipFind find)
    {
        var card = Kit.Box(strip, find.Before.UnitType.ToString()).Sized(height: FindHeight);
        card.Get<LayoutItem>()!.PreferredWidth = 178;
        card.Add(new Button()).Clicked += () => ShowShip(find, StepDuration / 2);
        // Find is set in the initializer because the card's Created already reads it.
        return card.Add(new FoundShipCard { Find = find });
    }

    void ShowShip(ShipFind find, float seconds)
    {
        // Begin comes first: ShowOthers compares each card with the ship the view holds by then.
        shipView!.Begin(find);
        shipView.Grow(seconds);
        ShowOthers();
    }

    /// <summary>The ship that fills the page needs no card.</summary>
    void ShowOthers() => foundShips.ForEach(card => card.Owner.Active = card.Find != shipView!.Find);

    /// <summary>Each ship gets it once, in however many places its plans were.</summary>
    void OnReceivedInstantBlueprintBonus(int bonus)
    {
        // One Loot per card: with three cards and a bonus of 2, three entries of 2 are booked.
        // Profile and Result are updated before the animation, so leaving the page midway loses
        // nothing.
        Result.AddCompletedBlueprints(Profile.UpdateBlueprints(foundShips.ConvertAll(
            card => new Loot(default, bonus, card.Find.Before.UnitType, card.Find.Before.FleetType, LootType.Grid))));
        Result.VideoBlueprints += bonus; // for the page that is built anew when the window turns
        Run(PresentInstantBonusV2(bonus));
    }

    IEnumerator<Wait> PresentInstantBonusV2(int bonus)
    {
        var stepDuration = StepDuration;
        // False sorts before true, so the ship now in view comes last: with A, B, C and B in view
        // the order is A, C, B, and the page ends on the ship the player was looking at. ToList
        // fixes that order before the loop changes the view.
        foreach (var card in foundShips.OrderBy(card => card.Find == shipView!.Find).ToList())
        {
            // The very short time brings the ship up with its old numbers, so that the Grow below
            // shows just what the bonus adds.
            if (card.Find != shipView!.Find)
                ShowShip(card.Find, 0.01f);
            yield return Wait.Seconds(stepDuration * 0.25f);
            // The find must change first, because Refresh takes its figures from it.
            card.Find.Add(bonus);
            card.Refresh();
            shipView.Grow(stepDuration);
            yield return Wait.Seconds(stepDuration * 1.25f);
        }
    }
}
