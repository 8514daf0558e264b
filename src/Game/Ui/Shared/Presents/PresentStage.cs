using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Where a window shows what the player has won: the thing falls in and lands, light opens behind it, then come the words one after the
/// other, and at last the way on. In a wide window the words stand beside the thing, else below it.
/// </summary>
public sealed class PresentStage : Component
{
    internal const float Pause = 0.25f;
    internal const float LongPause = 0.6f;
    const float FallSeconds = 0.3f;
    const float LightSeconds = 0.5f;
    const float LightSize = 980;
    const float HurriedPart = 0.4f;

    /// <summary>What the stage makes of the water behind all screens, so that only the present shines.</summary>
    internal static readonly Rgba Night = new(0.6f, 0.34f, 0.28f);

    /// <summary>The second of two quick touches must not close what the first has brought to its end.</summary>
    static readonly TimeSpan doubleTouch = TimeSpan.FromSeconds(0.3);
    readonly List<Tween> playing = [];
    readonly HashSet<SceneObject> told = [];
    SceneObject light = null!;
    Shine beams = null!;
    Shine glow = null!;
    Sparks sparks = null!;
    SceneObject balances = null!;
    SceneObject buttons = null!;
    IEnumerator<float>? steps;
    Routine? routine;
    TimeSpan hurriedAt;

    /// <summary>The room of what was won. A picture put into it fills it.</summary>
    public SceneObject Thing { get; private set; } = null!;

    /// <summary>The parts that come one after the other, as they stand below each other. Those that are switched off are left out.</summary>
    public SceneObject Words { get; private set; } = null!;

    /// <summary>What kind of present it is.</summary>
    public Label Caption { get; private set; } = null!;

    /// <summary>What was won, in the largest letters.</summary>
    public Label Title { get; private set; } = null!;

    /// <summary>Whether the player sees the stage, so that what changes now is to be told.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Whether the show goes on.</summary>
    public bool IsTelling => steps is not null;

    /// <summary>What a pause lasts for a player who likes his results fast.</summary>
    static float Pace => Options.GameOptions.EnableFastResultsScreen ? HurriedPart : 1;

    /// <summary>The colour of the light, and how rich it is: 1 for what comes every few days, 2 for the rarest.</summary>
    public void SetLight(Rgba color, float richness = 1)
    {
        beams.Tint = color.WithAlpha(Math.Min(1, 0.65f + (0.35f * richness)));
        glow.Tint = color.WithAlpha(0.2f + (0.15f * richness));
        light.Element!.SizeDelta = new Vector2(LightSize * (0.8f + (0.2f * richness)));
        (sparks.Tint, sparks.Count) = (color, (int)(50 * richness));
    }

    /// <summary>A line of <see cref="Words"/> for an amount of a currency, with the balance at the top right.</summary>
    public PresentGain AddGain(CurrencyType currency)
    {
        var line = Kit.Row(Words, currency.ToString());
        line.Get<Row>()!.Align = new(0.5f);
        CurrencyDisplay balance = currency switch
        {
            CurrencyType.Gold => new GoldDisplay { ManualInit = true, ShowsNone = true },
            CurrencyType.EventCoins => new EventCoinsDisplay { ManualInit = true, ShowsNone = true },
            CurrencyType.BattleRatedGameTickets => new BattleRatedGameTicketDisplay { ManualInit = true, ShowsNone = true },
            _ => new FreeBlueprintsDisplay { ManualInit = true, ShowsNone = true },
        };
        return line.Add(new PresentGain(this, line, currency, CurrencyDisplay.Add(balances, balance)));
    }

    /// <summary>The row at the foot, which comes last. The way on stands at its right, whatever is added later.</summary>
    public SceneObject AddButtons()
    {
        buttons = Kit.Row(Words, "Buttons");
        buttons.Get<Row>()!.IsReversed = true;
        return buttons;
    }

    /// <summary>A part has changed, or has come to be known only now: it is told when all others have been.</summary>
    public void TellAgain(SceneObject part)
    {
        told.Remove(part);
        if (IsOpen && !IsTelling)
            Begin(TellWords());
    }

    /// <summary>Moves something as a part of the show.</summary>
    public void Play(Tween tween)
    {
        if (IsHurried)
            tween.Complete();
        else
            playing.Add(tween);
    }

    /// <summary>Whether all that is still to come shows at once.</summary>
    public bool IsHurried { get; private set; }

    /// <summary>Plays a sound, unless the player is in a hurry: then all of them would come at once.</summary>
    public void Hear(Action play)
    {
        if (!IsHurried)
            play();
    }

    /// <summary>Shows a part of the words.</summary>
    public void Reveal(SceneObject part) => Play(part.GetOrAdd<ElementGroup>().FadeTo(1, Pause));

    /// <summary>Shows a part with a punch and a sound.</summary>
    public void Land(SceneObject part)
    {
        Reveal(part);
        Play(part.PunchScale(new Vector3(0.1f), 0.5f, 5, 0.5f));
        Hear(SoundManager.PlayMatchRewardImpactSound);
    }

    /// <summary>Before the window comes: nothing has been told yet, or all of it when it returns.</summary>
    internal void Prepare(bool isKnown)
    {
        told.Clear();
        foreach (var part in Words.Children.Append(Thing))
            part.GetOrAdd<ElementGroup>().Opacity = isKnown ? 1 : 0;
        (Thing.Pose.Scale, light.Pose.Scale, sparks.Way) = (Vector3.One, new Vector3(isKnown ? 1 : 0), isKnown ? 1 : 0);
    }

    /// <summary>The window has come.</summary>
    internal void Open(bool isKnown)
    {
        IsOpen = true;
        if (isKnown)
            Finish(TellWords().GetEnumerator());
        else
            Begin(Tell());
    }

    /// <summary>Brings the show to its end. The answer is false when it had come there, and the window may go.</summary>
    internal bool Hurry()
    {
        if (!IsTelling)
            return Host.Current.Clock.RealTime - hurriedAt < doubleTouch;
        hurriedAt = Host.Current.Clock.RealTime;
        routine?.Stop();
        foreach (var tween in playing)
            tween.Complete();
        Finish(steps!);
        return true;
    }

    internal void Build()
    {
        var panes = Kit.Panes(Owner);
        panes.Element!.Fill(Look.Margin, Look.Margin, Look.Margin, Look.Margin);
        var left = Kit.Pane(panes, "Left").Sized(share: 1);
        left.Get<LayoutItem>()!.FlexibleHeight = 1;
        var room = Kit.Box(left, "Room").Sized(height: 0, share: 1);
        beams = Shine.Behind(room, LightSize);
        light = beams.Owner;
        var core = Kit.Box(light, "Glow");
        (core.Element!.AnchorMin, core.Element.AnchorMax, core.Element.SizeDelta) = (new(0.1f), new(0.9f), default);
        glow = core.Add(new Shine { Image = Plates.Glow });
        sparks = Kit.Box(room, "Sparks").Add(new Sparks());
        Thing = Kit.Box(room, "Thing");
        (Thing.Element!.AnchorMin, Thing.Element.AnchorMax) = (new(0.12f, 0.14f), new(0.88f, 0.84f));
        Thing.Element.SizeDelta = default;
        Words = Kit.Pane(panes, "Words", Look.Margin);
        (Words.Get<Column>()!.Align, Words.Get<Column>()!.Padding) = (new(0.5f), new(Look.Margin, 0, Look.Margin, 0));
        Caption = Kit.Caption(Words, align: TextAlign.Center);
        Caption.Style = Look.Caption with { Size = 20 };
        Title = Kit.Display(Words, text: "", name: "Title");
        (Title.Style, Title.Glow) = (Look.Display with { Size = 64 }, Shine.Triumph);
        Title.Owner.Add(new LayoutItem { MinHeight = 64 }); // among many words its letters become smaller
        balances = Kit.Row(Owner, "Balances");
        balances.Get<Row>()!.Align = new(1, 0.5f);
        balances.Element!.Place(new(0, 1), Vector2.One, Vector2.One, new(-Look.Margin), new(-2 * Look.Margin, 38));
        SetLight(Shine.Warm);
    }

    protected override void Disabled()
    {
        foreach (var tween in playing)
            tween.Kill();
        End();
        IsOpen = false;
    }

    void Begin(IEnumerable<float> show)
    {
        steps = show.GetEnumerator();
        IsHurried = false;
        routine = Run(Present());
    }

    IEnumerator<Wait> Present()
    {
        while (steps!.MoveNext())
            yield return Wait.Seconds(steps.Current * Pace);
        End();
    }

    void End()
    {
        steps = null;
        playing.Clear();
    }

    void Finish(IEnumerator<float> show)
    {
        IsHurried = true;
        while (show.MoveNext())
        {
            // All of it shows at once.
        }
        End();
    }

    IEnumerable<float> Tell()
    {
        Thing.Pose.Scale = new Vector3(1.7f);
        var fall = Thing.ScaleTo(1, FallSeconds * Pace).With(Ease.InCubic);
        Play(fall);
        Play(Thing.GetOrAdd<ElementGroup>().FadeTo(1, FallSeconds * Pace));
        yield return FallSeconds;
        fall.Complete(); // a punch returns to the size at which it begins
        Hear(SoundManager.PlayMatchRewardHardImpactSound);
        Play(Thing.PunchScale(new Vector3(0.06f), 0.5f, 8));
        Play(light.ScaleTo(1, LightSeconds).With(Ease.OutCubic));
        Play(Tween.Value(sparks, 0, 1, 2 * LightSeconds, way => sparks.Way = way).With(Ease.OutCubic));
        yield return LightSeconds;
        foreach (var seconds in TellWords())
            yield return seconds;
    }

    IEnumerable<float> TellWords()
    {
        while (Words.Children.FirstOrDefault(part => part.Active && part != buttons && !told.Contains(part)) is { } next)
        {
            told.Add(next);
            if (next.Get<PresentPart>() is { } own)
            {
                foreach (var seconds in own.Tell(this))
                    yield return seconds;
                continue;
            }
            Reveal(next);
            yield return Pause;
        }
        foreach (var part in Words.Children)
            Reveal(part);
    }
}
