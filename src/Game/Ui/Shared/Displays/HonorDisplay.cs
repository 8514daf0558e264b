/*
 * Shows a player's honor state as a shield, with a warning sign at its corner when the state is in
 * danger. SetHonor stores the state and the match counts and refreshes both pictures; Explain
 * builds the bubble from the same stored values when it is asked for. A display of the local
 * player also listens for changes of honor and feeds them back through SetHonor, while one of
 * somebody else keeps what it was given.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>
/// How reliably a player finishes what he begins, as a shield. The pointer brings the figures behind it; who is about to lose his standing
/// is warned. Who has played no quick match has none.
/// </summary>
public sealed class HonorDisplay : Component
{
    readonly Picture shield;
    readonly Picture alertHonor;
    HonorState state;
    HonorProximityResult proximity = new(0, 0, 0);
    int games;
    bool isPlayer;

    HonorDisplay(Picture shield, Picture alertHonor) => (this.shield, this.alertHonor) = (shield, alertHonor);

    public static HonorDisplay Make(SceneObject parent, float size, string name = "Honor")
    {
        var shield = Kit.Picture(parent, null, size, size, name);
        var alert = Kit.Sign(shield.Owner, Icon.Warning, Look.Action, size * 0.6f);
        alert.Owner.Element!.Place(new(1, 0), new(1, 0), new(0.5f), default, new(size * 0.6f));
        var display = shield.Owner.Add(new HonorDisplay(shield, alert));
        return display.Explained(display.Explain);
    }

    public void SetHonor(HumanPlayerData player) => SetHonor(
        player.HonorState, player.HonorFinishedGames, player.HonorUnfinishedGames, player.HonorSurrenderedGames, player.IsLocalPlayer);

    public void SetHonor(HonorState honorLevel, int finishedGames, int unfinishedGames, int surrenderedGames, bool isPlayer)
    {
        (state, this.isPlayer, games) = (honorLevel, isPlayer, finishedGames + unfinishedGames + surrenderedGames);
        // This has to stand before the alert is switched, since IsWarned reads the proximity
        // together with the state set above.
        proximity = new HonorProximityResult(finishedGames, unfinishedGames, surrenderedGames);
        // Finished, unfinished and surrendered matches count alike here; only when all three are
        // zero does the shield vanish, and the alert with it, being its child.
        Owner.Active = games > 0;
        alertHonor.Owner.Active = IsWarned;
        Honor.SetHonorStateIcon(state, shield);
    }

    /// <summary>Who is not judged yet has nothing to lose, and neither has who stands lowest.</summary>
    bool IsWarned => proximity.HasWarning && state is not (HonorState.Undefined or HonorState.MostDishonorable);

    protected override void Created() => Honor.OnHonorStateChanged += OnHonorChanged;
    /// <summary>
    /// Without this the event would go on calling a display that has been destroyed.
    /// </summary>
    protected override void Destroyed() => Honor.OnHonorStateChanged -= OnHonorChanged;

    void OnHonorChanged(HonorState newState)
    {
        // The event brings only the new state and concerns the local player, so the counts are
        // read afresh from Honor and other players' shields stay as they are.
        if (isPlayer)
            SetHonor(newState, Honor.FinishedGames, Honor.UnfinishedGames, Honor.SurrenderedGames, isPlayer: true);
    }

    void Explain(SceneObject bubble)
    {
        Kit.Subtitle(bubble, text: Honor.GetLocalizedColoredHonor(state), name: "Title");
        // Who stands lowest knows it without a figure.
        if (state != HonorState.MostDishonorable)
        {
            // The warning colour of the alert goes before the check of the rate: a player in
            // danger gets Action, one merely below the honorable threshold gets Warning, and the
            // rest get Foam.
            Line("Matches finished", IsWarned ? Look.Action : proximity.CurrentHonorRate < Honor.TresholdHonorable ? Look.Warning : Look.Foam,
                Percent(proximity.CurrentHonorRate));
        }
        // Before judgement the bubble shows progress instead of a verdict: 3 finished, 1
        // unfinished and 0 surrendered make 4 matches judged. The standing is the one that the
        // present rate would give, and the return leaves out verdict and thresholds.
        if (state == HonorState.Undefined)
        {
            Line("Matches judged", Look.Text, $"{games} / {Honor.MaxGamesEvaluation}");
            Kit.Note(bubble, text: Honor.GetLocalizedEvaluationCurrentHonor(Honor.GetHonorState(proximity.CurrentHonorRate, showUndefined: false)),
                name: "Standing");
            return;
        }
        // The comparison relies on the order of the enum: states above Undefined are praised,
        // those below are shamed, and Undefined itself has returned already. When warned, only the
        // player himself reads the warning; for anybody else no line takes its place.
        if (!IsWarned)
            Kit.Note(bubble, state > HonorState.Undefined ? "Social/Congrats1" : "Social/Shame1", name: "Verdict");
        else if (isPlayer)
            Kit.Note(bubble, text: proximity.GetLocalizedWarning(), name: "Warning").Tint = Look.Action;
        Line("Social/title_dishonorable", Look.Quiet, "< " + Percent(Honor.TresholdHonorable));
        Line("Social/title_mostdishonorable", Look.Quiet, "< " + Percent(Honor.TresholdDishonorable));

        void Line(string term, Rgba color, string figure)
        {
            var line = Kit.Row(bubble, term);
            Kit.Note(line, term).Sized(share: 1);
            Kit.Note(line, text: figure, align: TextAlign.Right, name: "Figure").Tint = color;
        }
    }

    static string Percent(float rate) => QVHelper.GetPercentFormat(rate, "N1");
}
