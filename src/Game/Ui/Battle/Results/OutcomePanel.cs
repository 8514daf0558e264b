using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// What the results of all matches have in common: both players, the word that says how it ended, room for what there is to tell,
/// and the ways on. Everything has its place from the beginning, so that nothing jumps when it comes.
/// </summary>
public abstract class OutcomePanel : Panel
{
    const float FlightSeconds = 0.55f;
    const float RevealSeconds = 0.3f;
    static readonly Rgba moon = Rgba.Parse("#3E7FB0");
    readonly PlayerPlate[] plates = new PlayerPlate[2];
    SceneObject body = null!;
    Picture backdrop = null!;
    Shine beams = null!;
    Label word = null!;
    bool hasCome;

    /// <summary>On a high screen the cards stand below each other and leave more to what is above them.</summary>
    protected virtual float CardHeight => IsLandscape ? 148 : 124;

    protected SceneObject Players { get; private set; } = null!;

    /// <summary>The room between the players and the cards.</summary>
    protected SceneObject Middle { get; private set; } = null!;

    /// <summary>Side by side on a wide screen, else below each other.</summary>
    protected SceneObject Cards { get; private set; } = null!;
    protected SceneObject Buttons { get; private set; } = null!;

    /// <summary>Whether the player comes back to what he has seen.</summary>
    protected bool IsPresented { get; private set; }

    /// <summary>The word flies from where it has landed to its place here, and the rest comes out of the dark.</summary>
    internal void TakeOver(Label landed)
    {
        Canvas.LayOutAll();
        var (from, element) = (landed.Owner.Element!, word.Owner.Element!);
        element.Position = element.ToLocal(from.ToScreen(from.Area.Center));
        word.Pose.Scale = new Vector3(SizeOf(landed) / SizeOf(word));
        element.SlideTo(Vector2.Zero, FlightSeconds).With(Ease.InOutCubic);
        word.Owner.ScaleTo(1, FlightSeconds).With(Ease.InOutCubic);
        foreach (var visual in new Visual[] { backdrop, beams })
        {
            var full = visual.Tint.A;
            visual.Tint = visual.Tint.WithAlpha(0);
            visual.FadeTo(full, FlightSeconds);
        }
        // A long word reaches over both players until it has come to its place.
        foreach (var group in plates.Select(static plate => plate.Owner.GetOrAdd<ElementGroup>()))
        {
            var full = group.Opacity;
            group.Opacity = 0;
            group.FadeTo(full, RevealSeconds).After(FlightSeconds * 0.7f);
        }

        // A word that is too long for its place has shrunk.
        static float SizeOf(Label label) => label.Style.Size * MathF.Min(1, label.Owner.Element!.Width / label.PreferredWidth);
    }

    /// <summary>Whether it takes the place of another one, which was made for the other layout.</summary>
    protected bool IsRenewed { get; private set; }

    internal virtual void GoOnFrom(OutcomePanel old) => IsRenewed = true;

    public override void PopIn(Action? callback = null)
    {
        IsPresented = hasCome;
        base.PopIn(callback);
        hasCome = true;
    }

    protected override bool FadesIn => hasCome;
    protected override void OnPlayAudioPopIn() => SoundManager.PlayGameOverResultsPanelTransitionIn();
    protected override void OnPlayAudioPopOut() => SoundManager.PlayGameOverResultsPanelTransitionOut();

    /// <summary>Names the outcome and both players; who has lost steps back.</summary>
    protected void ShowOutcome(string outcome, Player left, Player right, bool isLost)
    {
        word.Text = outcome;
        EndingPanel.Dress(word, isLost);
        beams.Tint = (isLost ? moon : Shine.Warm).WithAlpha(isLost ? 0.5f : 0.9f);
        foreach (var (plate, player) in plates.Zip([left, right]))
        {
            plate.InitAfterMatch(player);
            plate.StepForward(!player.IsDefeated);
        }
        foreach (var part in new[] { Middle, Cards, Buttons })
            part.GetOrAdd<ElementGroup>().Opacity = 0;
    }

    internal static void Reveal(SceneObject part) => part.GetOrAdd<ElementGroup>().FadeTo(1, RevealSeconds);

    protected override void Build()
    {
        backdrop = Kit.Backdrop(Owner);
        var room = MakeRoom();
        var light = Kit.Box(room, "Light");
        var middle = new Vector2(0.5f, IsLandscape ? 0.88f : 0.83f);
        light.Element!.Place(middle, middle, new(0.5f), default, new(900));
        beams = light.Add(new Shine { Image = ShineImages.Beams });
        body = Kit.Column(room, "Body");
        body.Element!.Fill(Look.Margin, Look.Margin, Look.Margin, Look.Margin);
        BuildHead();
        Middle = Kit.Column(body, "Middle").Sized(height: 0, share: 1);
        Middle.Get<Column>()!.Align = new(0.5f);
        Cards = IsLandscape ? Kit.Row(body, "Cards", CardHeight) : Kit.Column(body, "Cards");
        Buttons = MakeButtons(body);
    }

    /// <summary>Where the players, the word and the rest stand: on the screen itself, or on a page of it.</summary>
    protected virtual SceneObject MakeRoom() => Owner;

    protected virtual SceneObject MakeButtons(SceneObject body) =>
        IsLandscape ? Kit.Row(body, "Buttons", Look.PrimaryHeight) : Kit.Column(body, "Buttons");

    /// <summary>On a wide screen the word stands between the players, on a high one below them.</summary>
    void BuildHead()
    {
        const float plateHeight = 78;
        const float plateWidth = 280;
        Players = Kit.Row(body, "Players", IsLandscape ? 100 : plateHeight);
        plates[0] = PlayerPlate.Make(Players, name: "Left");
        var wordPlace = Kit.Box(IsLandscape ? Players : body, "Outcome").Sized(height: IsLandscape ? 100 : 138, share: IsLandscape ? 1 : 0);
        plates[1] = PlayerPlate.Make(Players, isMirrored: true, name: "Right");
        foreach (var plate in plates)
        {
            if (IsLandscape)
                plate.Sized(plateWidth, plateHeight);
            else
                plate.Sized(0, plateHeight, 1);
        }
        word = Kit.Display(wordPlace, text: "", name: "Word");
        (word.Style, word.Wraps) = (Look.Display with { Size = IsLandscape ? 100 : 136, Spacing = 0.035f }, false);
    }
}
