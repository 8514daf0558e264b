/*
 * Tells, inside the results panel, which plans the match has brought. PrepareFoundBlueprints
 * collects the finds and readies the first ship, and has to run before
 * PresentResultsPageFoundBlueprints, which plays them and yields its pauses. The large shipView
 * shows one ship at a time; foundShips holds the cards of those already shown, and a click on a
 * card brings its ship back. Both are also used by the video bonus, which walks through the cards
 * and replays each ship.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    /// <summary>
    /// Filled during the telling, a card at a time. A ship without a card here gets no share of a
    /// video bonus.
    /// </summary>
    readonly List<FoundShipCard> foundShips = [];
    List<ShipFind> finds = [];
    /// <summary>
    /// Null as long as there are no finds. Code that uses it with "!" starts from a find or a card,
    /// so it must not be called on an empty page.
    /// </summary>
    FoundShipView? shipView;
    UniBlueprintListEntry? foundUniversal;

    /// <summary>The first ship is drawn while the player still reads what comes before it.</summary>
    void PrepareFoundBlueprints()
    {
        finds = ShipFind.Of(result);
        if (finds.Count == 0)
            return;
        shipView = Kit.Box(rooms[ResultsPage.FoundBlueprints], "Ship").Add(new FoundShipView { IsWide = IsLandscape });
        // Measured from the bottom: dots, strip and a gap on a wide screen, with the foot and
        // another gap added on a high one, where the strip lies above the foot.
        shipView.Actions.Element!.Place(
            new(0.5f, 0), new(0.5f, 0), new(0.5f, 0),
            new(0, DotsHeight + FindHeight + Look.Gap + (IsLandscape ? 0 : FootHeight + Look.Gap)), new(260, Look.ButtonHeight));
        // The handler asks for Find when clicked, so the button follows the view from ship to
        // ship.
        Kit.SecondaryButton(shipView.Actions, "ADD TO FLEET", () => EquipShipWindow.ShowWindow(shipView.Find!.Owned), name: "Equip");
        shipView.Prepare(finds[0]);
    }

    /// <summary>What was found on the enemy's board, one after the other. All of it is the player's already.</summary>
    IEnumerable<float> PresentResultsPageFoundBlueprints(float stepDuration)
    {
        yield return stepDuration * 0.25f;
        var universal = ShipFind.CountUniversal(result);
        // Three ways lead on from here: nothing at all, universal plans alone, or ships with or
        // without universal ones. The first two build a page without strip or cards and end the
        // telling.
        if (finds.Count == 0 && universal == 0)
        {
            yield return ShowNothingFound(stepDuration);
            yield break;
        }
        if (!Options.GameOptions.EnableFastResultsScreen)
            SoundManager.PlayVoiceOverBlueprintsFoundResultsScreen();
        if (finds.Count == 0)
        {
            yield return ShowOnlyUniversal(universal, stepDuration);
            yield break;
        }
        var strip = MakeStrip();
        MakeHelp();
        // Universal plans take the first place in the strip and a full step of their own before
        // any ship.
        if (universal > 0)
        {
            foundUniversal = Kit.Box(strip, "Universal").Sized(118, FindHeight).Add(new UniBlueprintListEntry());
            foundUniversal.AnimateCount(universal, stepDuration);
            yield return stepDuration;
        }
        foreach (var find in finds)
        {
            shipView!.Begin(find);
            // Draws one ship ahead. After the last find, next equals Count and nothing is left to
            // prepare: with two finds the indices are 1 and then 2.
            if (finds.IndexOf(find) + 1 is var next && next < finds.Count)
                shipView.Prepare(finds[next]);
            yield return stepDuration * 0.5f;
            shipView.Grow(stepDuration);
            // A completed ship puts to sea before the next one comes.
            yield return stepDuration * (find.IsCompleted ? 2.5f : 1.25f);
            // Added after the ship's turn and hidden straight away, since that ship is still in
            // view; the card shows once another has replaced it.
            foundShips.Add(MakeCard(strip, find));
            ShowOthers();
        }
        // Comes after the loop, when every find has its card and can receive the bonus. Where
        // universal plans were found, no video is offered.
        if (universal == 0)
            OfferVideo(
                ResultsPage.FoundBlueprints, Texts.Of("Windows/+{bonus} for each ship", ("bonus", BlueprintInstantBonus.BonusInstantMultiple)),
                new(1, DotsHeight + FootHeight + Look.Gap + (IsLandscape ? 0 : FindHeight + Look.Gap)), BlueprintInstantBonus.WatchVideo);
    }

    float FindHeight => IsLandscape ? 118 : 132;

    float ShowNothingFound(float stepDuration)
    {
        MakeHelp();
        var body = MakeBody(ResultsPage.FoundBlueprints);
        body.Get<Column>()!.Align = new(0.5f);
        // So one sees what to look for.
        HelpPictures.Draw(InstructionsPageType.BlueprintsGeneralConcept, Kit.Box(Kit.Box(body, "Picture", height: 270), "Board", width: 486));
        Kit.Headline(body, "Windows/No blueprints found", align: TextAlign.Center).Owner.PunchScale(new(0.1f), stepDuration * 0.5f, 10);
        Kit.Text(body, "Windows/They lie hidden on the enemy's board.", align: TextAlign.Center);
        return stepDuration * 0.5f;
    }

    /// <summary>
    /// Returns a pause of 1.25 steps for a count that lasts one, so the full number can be read for
    /// a quarter step.
    /// </summary>
    float ShowOnlyUniversal(int universal, float stepDuration)
    {
        MakeHelp();
        var body = MakeBody(ResultsPage.FoundBlueprints);
        body.Get<Column>()!.Align = new(0.5f);
        var place = Kit.Box(body, "Sign", height: 160);
        Shine.Behind(place, 760);
        Kit.Sign(place, Icon.Blueprint, Look.Foam, 160);
        var amount = Kit.BigFigure(body, "", TextAlign.Center, "Universal");
        (amount.Tint, amount.Style) = (Look.Gain, Look.BigFigure with { Size = 80 });
        Tween.Whole(amount, 0, universal, stepDuration, count => amount.Text = "+" + QVHelper.GetScoreFormat(count));
        Kit.Headline(body, "Windows/Universal blueprints", align: TextAlign.Center);
        Kit.Text(body, "Windows/They fit any ship.", align: TextAlign.Center);
        return stepDuration * 1.25f;
    }

    void MakeHelp()
    {
        var help = Kit.SquareButton(rooms[ResultsPage.FoundBlueprints], Icon.Help, static () => BlueprintsInfoWindow.ShowWindow());
        help.Owner.Element!.Place(Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin), new(Look.ButtonHeight, Look.TouchHeight));
        // Without a video on offer the help button stands alone.
        if (!AdsManager.IsRewardedVideoAvailable)
            return;
        var boosters = Kit.SquareButton(
            rooms[ResultsPage.FoundBlueprints], Icon.Flame, static () => BoosterShopWindow.ShowWindow(nameof(GameResultsPanel)), "Boosters");
        boosters.Explained("Windows/Boosters");
        boosters.Owner.Element!.Place(
            Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin - Look.ButtonHeight - Look.Gap, -Look.Margin),
            new(Look.ButtonHeight, Look.TouchHeight));
    }

    SceneObject MakeStrip()
    {
        var strip = Kit.Row(rooms[ResultsPage.FoundBlueprints], "Finds");
        // Wide: beside the foot, its width less FootWidth, a gap and two margins. High: above the
        // foot, its width less two margins.
        if (IsLandscape)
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
        // Captures its own find, and shows it in half the time of a step, quicker than in the
        // telling.
        card.Add(new Button()).Clicked += () => ShowShip(find, StepOf(ResultsPage.FoundBlueprints) / 2);
        return card.Add(new FoundShipCard { Find = find });
    }

    void ShowShip(ShipFind find, float seconds)
    {
        // The view has to change ships before ShowOthers, which hides the card that matches it.
        shipView!.Begin(find);
        shipView.Grow(seconds);
        ShowOthers();
    }

    /// <summary>The ship that fills the page needs no card.</summary>
    void ShowOthers() => foundShips.ForEach(card => card.Owner.Active = card.Find != shipView!.Find);
}
