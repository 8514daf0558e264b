using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The end of a match: the last ship goes under, and the word lands on the water. It goes on by itself; a touch or a key goes on sooner.
/// </summary>
public sealed class EndingPanel : Panel
{
    const float TravelSeconds = 1.7f;
    const float LandsAfter = 1.3f;
    const float FallSeconds = 0.26f;
    const float HoldSeconds = 2;
    const float HurriedPart = 0.4f;

    /// <summary>The view stays until the results have covered it.</summary>
    const float CoveredAfter = 0.7f;

    /// <summary>Too faint to be seen, but the light around the word is drawn before it lands.</summary>
    const float Unseen = 0.003f;
    Label note = null!;
    ElementGroup words = null!;
    EndingView? view;
    Routine? landing;
    Action? outcome;
    Action? goOn;

    /// <summary>The word that says how the match ended.</summary>
    internal Label Word { get; private set; } = null!;

    /// <summary>Shows how a ship goes under behind the boards, which fade away, and then goes on.</summary>
    internal void Show(BattleStage stage, BattleUnit ship, Picture boards, string word, string remark, bool isLost, Action next)
    {
        var pace = Options.GameOptions.EnableFastResultsScreen ? HurriedPart : 1;
        (Word.Text, note.Text, goOn) = (word, remark, next);
        outcome = () => PlayOutcome(isLost);
        Dress(Word, isLost);
        words.Opacity = Unseen;
        view = new SceneObject("Ending").Add(new EndingView { Stage = stage, Ship = ship, IsWide = IsLandscape, Seconds = TravelSeconds * pace });
        (boards.Image, boards.Tint, boards.On) = (view.Boards, Rgba.White, true);
        boards.FadeTo(0, 0.5f * pace).With(Ease.Linear).After(0.1f).WhenDone(() =>
        {
            (boards.Image, boards.On) = (null, false);
            view.Alive()?.ForgetBoards();
        });
        Notices.HoldBack(true);
        PopIn();
        landing = Run(Present(pace));
    }

    /// <summary>A defeat has a colder light.</summary>
    internal static void Dress(Label word, bool isLost) => word.Glow = isLost ? Rgba.Parse("#3E7FB0") : Shine.Triumph;

    public override void GoBack() => GoOn();
    protected override void OnPlayAudioPopIn() { }
    protected override void CountVisit() { }

    protected override void Build()
    {
        Owner.Add(new Picture { Image = EndingImages.Edges, TakesTouches = true });
        Owner.Add(new Button()).Clicked += GoOn;
        var middle = Kit.Box(Owner, "Words");
        words = middle.Add(new ElementGroup { TakesTouches = false });
        Word = Kit.Display(middle, text: "", name: "Word");
        (Word.Style, Word.Wraps) = (Look.Display with { Size = IsLandscape ? 176 : 150, Spacing = 0.035f }, false);
        Word.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f), default, new(-2 * Look.Margin, 180));
        AspectAdjusterRectTransform.Put(Word.Owner, wide: new(0, -122), high: new(0, -240));
        note = Kit.Headline(middle, text: "", align: TextAlign.Center, name: "Note");
        (note.Shadow, note.Wraps, note.Overflow) = (Look.Ink, false, TextOverflow.Shrink);
        // On a wide screen the ship burns right below the word, but leaves the foot free.
        var (edge, distance) = IsLandscape ? (0, 50) : (1, -340);
        note.Owner.Element!.Place(new(0, edge), new(1, edge), new(0.5f), new(0, distance), new(-2 * Look.Margin, 44));
    }

    protected override void Frame()
    {
        if (goOn is not null && !WindowManager.WindowIsVisible && (Host.Current.Keys.Take(Key.Enter) || Host.Current.Keys.Take(Key.Space)))
            GoOn();
    }

    protected override void Destroyed() => view.Alive()?.Owner.Destroy();

    IEnumerator<Wait> Present(float pace)
    {
        SoundManager.PlayLastExplosionOnDestroyingShip();
        yield return Wait.Seconds(LandsAfter * pace);
        words.FadeTo(1, FallSeconds * pace);
        Word.Pose.Scale = new Vector3(1.7f);
        Word.Owner.ScaleTo(1, FallSeconds * pace).With(Ease.InCubic);
        yield return Wait.Seconds(FallSeconds * pace);
        SoundManager.PlayMatchRewardHardImpactSound();
        Land();
        Word.Owner.PunchScale(new Vector3(0.04f), 0.35f * pace, 8);
        yield return Wait.Seconds(HoldSeconds * pace);
        GoOn();
    }

    void GoOn()
    {
        if (goOn is not { } next)
            return;
        goOn = null;
        landing?.Stop();
        Land();
        Tween.Timer(Owner, CoveredAfter, static () => Notices.HoldBack(false));
        next();
    }

    /// <summary>The outcome is heard once, also by who does not wait for its word.</summary>
    void Land()
    {
        outcome?.Invoke();
        outcome = null;
    }

    /// <summary>The results take over the word. What lies behind them goes once they have come.</summary>
    internal void HandOver()
    {
        words.Opacity = 0;
        Tween.Timer(Owner, CoveredAfter, () =>
        {
            Owner.Active = false;
            view.Alive()?.Owner.Destroy();
        });
    }

    internal static void PlayOutcome(bool isLost)
    {
        if (isLost)
        {
            SoundManager.PlayLostJingle();
            SoundManager.PlayVoiceOverBattleLost();
        }
        else
        {
            SoundManager.PlayWonJingle();
            SoundManager.PlayVoiceOverBattleWon();
        }
    }
}
