/*
 * Connects the results panel with the rewards that reach it by event, and offers the buttons that
 * start a video. Created subscribes and Destroyed takes the same handlers off again. Each bonus
 * handler changes the result first and then runs an iterator that plays the change, so the
 * animation only displays what is already booked. The pages in watched get no further button.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>What a video adds to the match. It is booked before it shows.</summary>
public sealed partial class GameResultsPanel
{
    protected override void Created()
    {
        base.Created();
        FollowOpponent();
        ExperienceMilestones.Received += OnMilestone;
        BlueprintInstantBonus.On_BlueprintBonusInstantBonusReceived += OnReceivedInstantBlueprintBonus;
        BlueprintExperienceInstantBonus.On_BlueprintExperienceInstantBonusReceived += OnReceivedInstantBlueprintExperienceBonus;
    }

    protected override void Destroyed()
    {
        LeaveOpponent();
        ExperienceMilestones.Received -= OnMilestone;
        BlueprintInstantBonus.On_BlueprintBonusInstantBonusReceived -= OnReceivedInstantBlueprintBonus;
        BlueprintExperienceInstantBonus.On_BlueprintExperienceInstantBonusReceived -= OnReceivedInstantBlueprintExperienceBonus;
    }

    /// <summary>A button that brings its bonus once. It comes back when the video was not watched to its end.</summary>
    void OfferVideo(ResultsPage page, string text, Vector2 place, Action<Action<bool>> watch)
    {
        // No button if this page's video was already watched, if no video is ready, or while the
        // tutorial holds it back.
        if (watched.Contains(page) || !AdsManager.IsRewardedVideoAvailable || !TutorialManager.IsGameResultsShowRewardedVideoButton)
            return;
        // Declared before it is assigned because the click handler captures the variable; by the
        // first click it holds the button.
        NormalButton button = null!;
        button = Kit.SecondaryButton(rooms[page], text: text, icon: Icon.Video, name: "Video", clicked: () =>
        {
            // Hidden before the video starts, so that a second click cannot start another.
            button.Owner.Active = false;
            watch(hasCome =>
            {
                if (hasCome)
                    watched.Add(page);
                // The panel may be gone when the video ends; Alive then gives null and the
                // assignment is skipped.
                button.Alive()?.Owner.Active = !hasCome;
            });
        });
        var width = IsLandscape ? new Vector2(FootWidth, Look.ButtonHeight) : new(-2 * Look.Margin, Look.ButtonHeight);
        // On a wide screen place.X picks the side and turns the margin inward: 1 gives -Margin, 0
        // gives +Margin, 0.5 gives none. On a high screen X is ignored and the button spans the
        // width.
        if (IsLandscape)
            button.Owner.Element!.Place(
                place with { Y = 0 }, place with { Y = 0 }, place with { Y = 0 }, new(Look.Margin * (1 - (2 * place.X)), place.Y), width);
        else
            button.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, place.Y), width);
    }

    /// <summary>Each ship gets it once, in however many places its plans were.</summary>
    void OnReceivedInstantBlueprintBonus(int bonus)
    {
        result.AddCompletedBlueprints(Profile.UpdateBlueprints(foundShips.ConvertAll(
            card => new Loot(default, bonus, card.Find.Before.UnitType, card.Find.Before.FleetType, LootType.Grid))));
        result.VideoBlueprints += bonus; // for the page that is built anew when the window turns
        Run(PresentInstantBonusV2(bonus));
    }

    IEnumerator<Wait> PresentInstantBonusV2(int bonus)
    {
        var stepDuration = StepOf(ResultsPage.FoundBlueprints);
        // False sorts before true, so the ship in view gets its turn last and the page ends where
        // it began.
        foreach (var card in foundShips.OrderBy(card => card.Find == shipView!.Find).ToList())
        {
            if (card.Find != shipView!.Find)
                ShowShip(card.Find, 0.01f);
            yield return Wait.Seconds(stepDuration * 0.25f);
            card.Find.Add(bonus);
            card.Refresh();
            shipView.Grow(stepDuration);
            yield return Wait.Seconds(stepDuration * 1.25f);
        }
    }

    void OnReceivedInstantBlueprintExperienceBonus(int bonusInPercent)
    {
        // The percentage is taken from the score of the match: 25 percent of 1010 is (25250 + 99)
        // / 100 = 253 in whole numbers, where 252.5 would be exact.
        BlueprintExperience.AddBonusToBlueprintExperience(result.UnitExperienceProgresses, PartOfScore(bonusInPercent));
        Run(PresentInstantXpBonus());
    }

    /// <summary>Rounded up.</summary>
    int PartOfScore(int percent) => ((percent * result.Score) + 99) / 100;

    IEnumerator<Wait> PresentInstantXpBonus()
    {
        var stepDuration = StepOf(ResultsPage.ShipExperience);
        // The progresses already hold the bonus, so each entry only has to catch up, half a step
        // after the one before.
        foreach (var entry in shipEntries)
        {
            entry.UpdateEntry(stepDuration);
            SoundManager.PlayCounterVariationBeta();
            yield return Wait.Seconds(stepDuration * 0.5f);
        }
    }
}
