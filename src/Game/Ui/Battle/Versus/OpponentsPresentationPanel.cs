/*
 * Presents the two opponents before a match on two halves of the screen, with their plates, ranks,
 * fleets and rules. Build lays everything out and must come before Init, which fills it from the
 * game setup; PopIn then runs BringIn, which reads what Init found out about a lesson. In all the
 * arrays, index 0 is the first player's side and index 1 the opponent's. A touch, a timer or the
 * second fleet's callback ends in Close, which pops the panel out, and the end of that destroys
 * it. With low display settings there are no fleets, and each half paints its own water.
 */
using System.Numerics;
using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>Who fights whom, by which rules. It goes by itself once both fleets have come; a touch sends it away sooner.</summary>
public sealed class OpponentsPresentationPanel : Panel
{
    const float SlideSeconds = 0.66f;
    const float LowDisplaySeconds = 5;
    const float RecordSeconds = 1;

    /// <summary>Who wants to learn has come for his first ship, and knows nothing yet of plates and rules.</summary>
    const float LessonSeconds = 1.6f;
    readonly PlayerPlate[] plates = new PlayerPlate[2];
    readonly LeaderboardRankDisplay[] places = new LeaderboardRankDisplay[2];
    /// <summary>
    /// The entries stay null with low display settings, so each use stands behind a check of that
    /// option, which must not change while the panel lives.
    /// </summary>
    readonly VersusFleetRepresentator[] fleets = new VersusFleetRepresentator[2];
    readonly SceneObject[] halves = new SceneObject[2];
    Label textVersus = null!;
    Label textWins = null!;
    Label textLosses = null!;
    Label textRules = null!;
    Label textBonus = null!;
    /// <summary>
    /// Parent of the fleets in the world, apart from the panel's own tree; null with low display
    /// settings.
    /// </summary>
    SceneObject? sea;
    Picture seam = null!;
    bool panelClosed;
    /// <summary>
    /// Set by Init when the tutorial supplies a welcome; BringIn then closes by the shorter timer.
    /// </summary>
    bool isLesson;

    public OpponentsPresentationPanel() => DurationTransition = 0.4f;

    /// <summary>The sea of the match, over which the fleets come.</summary>
    public required BattleStage Stage { get; init; }

    public void Init(GameSetup setup)
    {
        // A replay has no player of one's own, so its players come in their recorded order.
        // Otherwise one's own data goes first, which puts it on index 0.
        var players = setup.IsReplay ? [setup.Player1Data!, setup.Player2Data!] : new[] { setup.MyPlayerData!, setup.OpponentPlayerData! };
        for (var i = 0; i < players.Length; i++)
        {
            plates[i].Init(players[i], setup.IsReplay ? GameType.None : setup.GameType, animateRadioSilent: true);
            if (HidesStats(setup))
                plates[i].HideStats();
            // A rank shows only in a quick match with chat enabled, and only for a HumanPlayerData
            // that has one. Everything else becomes 0, which hides the display.
            var place = setup.GameType == GameType.MultiPlayerQuickmatch && RadioSilenceManager.IsChatEnabled
                ? (players[i] as HumanPlayerData)?.LeaderboardRank ?? 0 : 0;
            places[i].Owner.Active = place > 0;
            places[i].Init(place);
            if (!Options.IsLowDisplaySettings)
                fleets[i].Init(players[i].FleetSetup);
        }
        // Empty parts are dropped before joining, so a match without a difficulty gets no trailing
        // dot.
        textRules.Text = string.Join(" · ", new[]
        {
            setup.GameType == GameType.MultiPlayerBattleRatingMatch ? Texts.Of("Three shots at once")
                : LocalizeHelper.Localize(setup.RuleType, LocalizeType.Name),
            Texts.Of("{name} fleet", ("name", LocalizeHelper.Localize(setup.FleetSetupType))),
            setup.Difficulty == Difficulty.None ? "" : LocalizeHelper.Localize(setup.Difficulty, LocalizeType.Name),
        }.Where(static part => !string.IsNullOrEmpty(part)));
        // The record is that of the opponent alone. It stays null in a replay or when the opponent
        // is radio silent, and then both figures are hidden, as they are when no games have been
        // played.
        var history = setup.IsReplay || RadioSilenceManager.IsOpponentRadioSilent ? null
            : OpponentMatchHistoryData.GetOpponentMatchHistoryData((players[1] as HumanPlayerData)?.Id);
        textWins.Owner.Active = textLosses.Owner.Active = history is { TotalGames: > 0 };
        (textWins.Text, textLosses.Text) = ($"{history?.Wins}", $"{history?.Losses}");
        // The tier comes from comparing the two ranks, own rank first. A replay gets None, which
        // hides the bonus line.
        var tier = setup.IsReplay ? SwashbucklerTier.None : Swashbuckler.IsSwashbuckler(players[0].GetRank(), players[1].GetRank());
        textBonus.Owner.Active = tier != SwashbucklerTier.None;
        // Who wins gets more, but nobody promises him that.
        textBonus.Text = Texts.Of("Stronger enemy") + " +" + QVHelper.GetScoreFormat(Swashbuckler.GetSwashbucklerScore(tier, won: false));
        // Null means an ordinary presentation. A welcome takes the place of the rules written
        // above, so this has to come after them.
        if (TutorialManager.OnOpponentsPresentationPanel() is not { } welcome)
            return;
        isLesson = true;
        (textRules.Text, textRules.Style, textRules.Tint, textRules.Overflow) = (welcome, Look.Title, Look.Text, TextOverflow.Visible);
    }

    /// <summary>Whoever reads how strong a stranger is could leave before the match begins.</summary>
    static bool HidesStats(GameSetup setup) => !setup.IsReplay && setup.GameType switch
    {
        GameType.MultiPlayerQuickmatch => RemoteConfigManager.HideStatsOnPlateForQuickMatch,
        GameType.MultiPlayerBattleRatingMatch => RemoteConfigManager.HideStatsOnPlateForBattleRatedMatch,
        _ => false,
    };

    public override void PopIn(Action? callback = null)
    {
        base.PopIn(callback);
        // The match's sea is hidden while the panel shows its own fleets; PopOut brings it back.
        if (!Options.IsLowDisplaySettings)
            Stage.Sea.Owner.Active = false;
        Run(BringIn());
    }

    IEnumerator<Wait> BringIn()
    {
        for (var frame = 0; frame < FaceplateController.FramesToSettle; frame++)
            yield return Wait.Frame;
        // All start out clear: the seam and the figures fade in from here, while the word appears
        // at one stroke after the slide.
        seam.Tint = textVersus.Tint = textWins.Tint = textLosses.Tint = Rgba.White.WithAlpha(0);
        SoundManager.PlayFleetAppearsSound();
        SoundManager.PlayVoiceOverVSScreen();
        for (var i = 0; i < plates.Length; i++)
        {
            var element = plates[i].Owner.Element!;
            // The resting place must be read before the plate is moved. On a panel 1920 wide,
            // one's own plate starts 1920 to the left of it and the enemy's as far to the right.
            var rest = element.Position;
            element.Position += new Vector2((i == 0 ? -1 : 1) * Owner.Element!.Width, 0);
            element.SlideTo(rest, SlideSeconds).With(Ease.OutCubic);
            plates[i].OnAppearAtOpponentsPresentationPanel();
        }
        seam.FadeTo(0.8f, SlideSeconds);
        if (!Options.IsLowDisplaySettings)
        {
            fleets[0].PopIn();
            // Only the second fleet gets the callback, so the two fleets ask for the close just
            // once.
            fleets[1].PopIn(Close);
        }
        yield return Wait.Seconds(SlideSeconds);
        textVersus.Tint = Rgba.White;
        textVersus.Owner.PunchScale(new Vector3(0.5f), SlideSeconds);
        textWins.FadeTo(1, RecordSeconds);
        textLosses.FadeTo(1, RecordSeconds);
        // Outside a lesson the fleet's callback closes the panel, so no timer is needed.
        if (!Options.IsLowDisplaySettings && !isLesson)
            yield break;
        // The slide has already been waited for and is taken off: 1.6 - 0.66 leaves 0.94 seconds
        // for a lesson, 5 - 0.66 leaves 4.34 otherwise. In a lesson with fleets the callback may
        // come as well, which Close allows for.
        yield return Wait.Seconds((isLesson ? LessonSeconds : LowDisplaySeconds) - SlideSeconds);
        Close();
    }

    /// <summary>The halves part, and the sea of the match lies between them.</summary>
    public override void PopOut(Action? callback = null)
    {
        // The sea must be back before the halves move, since it shows in the gap between them.
        Stage.Sea.Owner.Active = true;
        for (var i = 0; i < halves.Length; i++)
            halves[i].Element!.SlideTo(Aside(i), DurationTransition).With(Ease.InCubic);
        base.PopOut(callback);
    }

    public void Close()
    {
        // Touch, timer and fleet can each call this. Calls during a transition are ignored, and
        // once the panel is closing the flag keeps a second PopOut from starting.
        if (TransitionPlaying || panelClosed)
            return;
        panelClosed = true;
        PopOut();
    }

    /// <summary>It is there before the cover is lifted.</summary>
    protected override bool FadesIn => false;

    /// <summary>Nobody comes back here; the ships need not stay in memory for the whole match.</summary>
    protected override void OnPopOutCompleted()
    {
        LeaveScreen();
        Owner.Destroy();
    }

    /// <summary>
    /// The fleets do not hang below the panel's owner, so destroying that would leave them behind.
    /// Alive covers the case where there is no sea.
    /// </summary>
    protected override void Destroyed() => sea.Alive()?.Destroy();
    protected override void OnPlayAudioPopIn() => SoundManager.PlayOpponentsPresentationPanelTransitionIn();
    protected override void OnPlayAudioPopOut() => SoundManager.PlayOpponentsPresentationPanelTransitionOut();

    protected override void Build()
    {
        var isPlain = Options.IsLowDisplaySettings;
        sea = isPlain ? null : new SceneObject("Versus");
        for (var i = 0; i < halves.Length; i++)
        {
            var half = halves[i] = Kit.Box(Owner, i == 0 ? "Own side" : "Enemy side");
            // On a wide screen the first player has the left half and the opponent the right. On a
            // high one the first has the upper half, from 0.5 to 1, and the opponent the lower,
            // from 0 to 0.5.
            var (from, to) = IsLandscape
                ? (new Vector2(i * 0.5f, 0), new Vector2((i + 1) * 0.5f, 1))
                : (new Vector2(0, 0.5f - (i * 0.5f)), new Vector2(1, 1 - (i * 0.5f)));
            half.Element!.Place(from, to, new Vector2(0.5f), Vector2.Zero, Vector2.Zero);
            if (isPlain)
                half.Add(new Picture { Image = Water(i == 0), TakesTouches = true });
            plates[i] = PlayerPlate.Make(half, isMirrored: i == 1, isLarge: true, spellsStreak: true);
            PlacePlate(plates[i].Owner, isOwn: i == 0);
            places[i] = LeaderboardRankDisplay.Make(plates[i].Owner);
            places[i].Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 0), new(0, 2), new(0, 26));
            if (isPlain)
                continue;
            var water = Kit.Box(half, "Water");
            water.Element!.Fill(24, IsLandscape ? 84 : i == 0 ? 92 : 76, 24, IsLandscape ? 150 : i == 0 ? 120 : 152);
            // The fleet sits below the sea in the world, but is given the elements of its half and
            // its water to find its place on the screen.
            fleets[i] = new SceneObject(half.Name, sea).Add(new VersusFleetRepresentator
            {
                Stage = Stage, Half = half.Element, Water = water.Element, Heading = i == 0 ? 1 : -1, Side = SideOf(i),
                Colors = i == 0 ? ownSea : enemySea,
            });
        }
        seam = Kit.Box(Owner, "Seam").Add(new Picture { Image = Seam(), Tint = Rgba.White.WithAlpha(0.8f) });
        // Long enough for a square window, too.
        seam.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), Vector2.Zero, new(14, Canvas.LongerSide * 1.1f));
        // SeamLean is a slope, turned here into degrees; a slope of 0.1 would give about 5.7.
        // Without fleets the seam stands straight.
        var lean = isPlain ? 0 : MathF.Atan(VersusFleetRepresentator.SeamLean) * 180 / MathF.PI;
        seam.Pose.Angles = new Vector3(0, 0, IsLandscape ? -lean : 90 + lean);
        // With the halves and the seam as 0 to 2, index 3 sets the glow above them and below the
        // word, which is made later.
        Kit.Glow(Owner, Look.Action.WithAlpha(0.55f), 330, 330).Owner.SiblingIndex = 3;
        textVersus = Kit.Display(Owner, "VS");
        textVersus.Style = Look.Display with { Size = 108 };
        // Ships leave room below the word on a wide screen, and beside it on a high one.
        textWins = Record("Wins", -1);
        textLosses = Record("Losses", 1);
        var foot = Kit.Row(Owner, "Foot");
        foot.Element!.Place(Vector2.Zero, new(1, 0), new(0.5f, 0), new(0, 10), new(-40, 64));
        foot.Get<Row>()!.Align = new(0.5f);
        // The line between the halves must not run through the words.
        var ground = Kit.Column(foot, "Ground", 0);
        ground.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow });
        ground.Get<Column>()!.Padding = new(20, 5, 20, 5);
        textRules = Line("Rules");
        textBonus = Line("Bonus");
        textBonus.Tint = Look.Gain;
        Owner.Add(new Button()).Clicked += Close;

        Label Line(string name)
        {
            var line = Kit.Caption(ground, text: "", align: TextAlign.Center, name: name);
            (line.Style, line.Wraps) = (Look.Caption with { Size = 20 }, false);
            return line;
        }
    }

    /// <summary>
    /// Both figures are anchored to the middle and mirrored by side: on a wide screen the wins
    /// stand at (-42, -82) and the losses at (42, -82).
    /// </summary>
    Label Record(string name, int side)
    {
        var figure = Kit.BigFigure(Owner, align: TextAlign.Center, name: name);
        (figure.Tint, figure.Shadow) = (Look.Text, Look.Ink);
        figure.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(80, 56));
        AspectAdjusterRectTransform.Put(figure.Owner, wide: new(side * 42, -82), high: new(side * 128, 0));
        return figure;
    }

    /// <summary>Without the fleets the plates have the screen for themselves.</summary>
    void PlacePlate(SceneObject plate, bool isOwn)
    {
        const float height = 78;
        if (Options.IsLowDisplaySettings)
        {
            // On a wide screen the plates are staggered, one's own 120 above the middle and the
            // enemy's 120 below. The scale makes 400 by 78 look like 520 by about 101.
            plate.Element!.Place(new(0.5f), new(0.5f), new(0.5f), new(0, IsLandscape ? (isOwn ? 120 : -120) : 0), new(400, height));
            plate.Pose.Scale = new Vector3(1.3f);
        }
        else
            plate.Element!.Place(new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new(0, IsLandscape ? -60 : isOwn ? -30 : -74), new(440, height));
    }

    static readonly (Rgba, Rgba) ownSea = (Rgba.Parse("#04201F"), Rgba.Parse("#23857F"));
    static readonly (Rgba, Rgba) enemySea = (Rgba.Parse("#1C0A18"), Rgba.Parse("#8A3B58"));

    /// <summary>
    /// Points outwards from the seam: (-1, 0) and (1, 0) on a wide screen, (0, 1) and (0, -1) on a
    /// high one. It must agree with the halves laid out in Build, because Aside multiplies it by
    /// the panel's size to push each half off its own edge.
    /// </summary>
    Vector2 SideOf(int player) => (player == 0 ? -1 : 1) * (IsLandscape ? Vector2.UnitX : -Vector2.UnitY);

    /// <summary>Where a half waits beside the screen.</summary>
    Vector2 Aside(int player) => SideOf(player) * Owner.Element!.Size;

    /// <summary>A thin line of light with soft edges.</summary>
    static Image Seam() => Host.Current.Assets.GetOrMake<Image>("Look/VersusSeam", static () => new DrawnImage(14, 4, static canvas =>
    {
        // The colour runs only across the width, so the low image can be stretched along the seam.
        // The ends are white with no alpha, and the alpha goes 0, 64, 255, 64, 0 from edge to
        // edge.
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                default, new SKPoint(14, 0), [new(0xFFFFFF), new(0x40FFFFFF), new(0xFFFFFFFF), new(0x40FFFFFF), new(0xFFFFFF)],
                [0, 0.32f, 0.5f, 0.68f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 14, 4, paint);
    })
    { IsSoft = true });

    static Image Water(bool isOwn) => Host.Current.Assets.GetOrMake<Image>(isOwn ? "Look/VersusOwn" : "Look/VersusEnemy", () => new DrawnImage(200, 200, canvas =>
    {
        // The light's centre is on the right edge of one's own image and the left edge of the
        // enemy's, so on a wide screen both are brightest at the seam. Dithering softens the bands
        // that such a slow gradient would show.
        using var paint = new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(isOwn ? 200 : 0, 60), 260,
                isOwn ? [new(0x17, 0x58, 0x66), new(0x0E, 0x3A, 0x3C), new(0x07, 0x22, 0x1C)] : [new(0x4A, 0x3A, 0x5C), new(0x3A, 0x20, 0x30),
                    new(0x22, 0x0C, 0x14)],
                [0, 0.5f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 200, 200, paint);
    })
    { IsSoft = true });
}
