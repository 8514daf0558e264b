using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// A ship at sea, over the whole window, for ten seconds. What asks for the screen meanwhile waits. A film that the player or another scene
/// ends earlier was not watched.
/// </summary>
public sealed class Film(Blueprint ship) : Component
{
    public const float Seconds = 10;
    const int AboveScreens = 10;
    const float FadeSeconds = 0.5f;
    const float SecondsToTurn = 0.2f;
    const float LineHeight = 4;

    /// <summary>What a ship does while it is filmed: the first of these that it can.</summary>
    static readonly string[] motions = ["AircraftFly2", "HeliStart", "TurretsLeft", "RocketStart"];

    /// <summary>What this player has seen since the game has begun.</summary>
    static List<(UnitType, FleetType, int)>? seen;
    ModelView sea = null!;
    Picture line = null!;
    Picture curtain = null!;
    float at;
    bool isMinimised;
    bool isMoving;
    bool holdsNotices;
    bool isLeaving;

    /// <summary>What it brings; none for a film without a gift.</summary>
    public VideoGift? Gift { get; init; }

    /// <summary>Hears once whether it was watched to its end.</summary>
    public Action<bool>? Ended { get; init; }

    /// <param name="ship">None for one that the player has not seen lately.</param>
    /// <param name="from">The second with which it begins.</param>
    public static Film Show(VideoGift? gift, Action<bool>? ended, Blueprint? ship = null, float from = 0) =>
        new SceneObject(nameof(Film)).Add(new Film(Complete(ship ?? ChooseShip())) { Gift = gift, Ended = ended, at = from });

    /// <summary>All else goes on at once, beneath a curtain: the screen may have to follow a window that has turned.</summary>
    public void Close()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        foreach (var part in Owner.Children.Where(part => part != curtain.Owner).ToArray())
            part.Destroy();
        curtain.Tint = Look.Ink;
        curtain.FadeTo(0, FadeSeconds).After(SecondsToTurn).WhenDone(Owner.Destroy);
        LetGo();
        Ended?.Invoke(at >= Seconds);
    }

    protected override void Created()
    {
        Owner.Add(new Canvas { Order = AboveScreens });
        Kit.Box(Owner, "Night").Add(new Picture { Tint = Look.Ink, TakesTouches = true });
        if (Options.IsLowDisplaySettings)
            Kit.Backdrop(Owner);
        sea = Kit.Box(Owner, "Sea").Add(new ModelView { Shots = FindShot });
        sea.Init(ship, ship.PreferredPaintJobShortCode);
        Kit.Box(Owner, "Shade").Add(new NightShade());
        BuildHead();
        BuildName();
        line = Kit.Box(Owner, "Time").Add(new Picture { Tint = Look.Gain, Mode = PictureMode.FilledFromLeft });
        line.Owner.Element!.Place(default, new(1, 0), default, default, new(0, LineHeight));
        curtain = Kit.Box(Owner, "Fade").Add(new Picture { Tint = Look.Ink });
        Host.Current.MinimisedChanged += OnMinimisedChanged;
        ShowTime();
    }

    protected override void Enabled()
    {
        WindowManager.HoldBack(true);
        holdsNotices = !Notices.AreHeldBack;
        if (holdsNotices)
            Notices.HoldBack(true);
    }

    protected override void Disabled()
    {
        if (!isLeaving)
            LetGo();
    }

    protected override void Frame()
    {
        if (isLeaving)
            return;
        if (Host.Current.Keys.Take(Key.Escape))
        {
            Close();
            return;
        }
        if (isMinimised)
            return;
        Host.Current.Pace.Hurry();
        at += Host.Current.Clock.DeltaSeconds;
        ShowTime();
        Move();
        if (at >= Seconds)
            Close();
    }

    protected override void Destroyed()
    {
        Host.Current.MinimisedChanged -= OnMinimisedChanged;
        if (!isLeaving)
            Ended?.Invoke(at >= Seconds);
    }

    void LetGo()
    {
        WindowManager.HoldBack(false);
        if (holdsNotices)
            Notices.HoldBack(false);
    }

    /// <summary>A ship that the player has yet to win, as long as there are any that he has not seen.</summary>
    static Blueprint ChooseShip()
    {
        var ships = Blueprint.GetAllBlueprints().FindAll(static ship => ship.FleetType != FleetType.Neutral);
        var open = ships.FindAll(static ship => !(seen ??= []).Contains(ship.Key));
        if (open.Count == 0)
        {
            seen!.Clear();
            open = ships;
        }
        var wanted = open.FindAll(static ship => !ship.IsCompleted);
        var chosen = Host.Current.Chance.Pick(wanted.Count > 0 ? wanted : open);
        seen!.Add(chosen.Key);
        return chosen;
    }

    static Blueprint Complete(Blueprint ship)
    {
        var complete = ship.GetCopy();
        complete.PreferredPaintJobShortCode = ship.PreferredPaintJobShortCode;
        complete.Complete();
        return complete;
    }

    void BuildHead()
    {
        var close = Kit.SquareButton(Owner, Icon.Close, Close, "Close");
        close.Owner.Element!.Place(Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin), new(Look.ButtonHeight, Look.TouchHeight));
        if (Gift is null)
            return;
        var gift = Kit.Box(Owner, "Gift");
        gift.Element!.Place(new(0, 1), new(0, 1), new(0, 1), new(Look.Margin, -Look.Margin), new(260, Look.TouchHeight));
        gift.Add(new Row { Spacing = Look.Gap, Stretches = false, Align = new(0, 0.5f) });
        Kit.Sign(gift, Gift.Icon, Gift.Color, 38);
        Kit.BigFigure(gift, Gift.Text, name: "Amount").Tint = Gift.Color;
    }

    void BuildName()
    {
        var words = Kit.Column(Owner, "Words", 2);
        words.Get<Column>()!.Align = default;
        words.Element!.Place(default, new(1, 0), default, new(Look.Margin, Look.Margin), new(-2 * Look.Margin, 120));
        Kit.Display(words, text: ship.GetLocalizedUnitTypeName(), align: TextAlign.Left, name: "Name").Style = Look.Display with { Size = 52 };
        Kit.Subtitle(words, text: ship.GetLocalizedFleetTypeName(), name: "Fleet").Tint = Look.Foam;
    }

    /// <summary>
    /// From low beside her bow the camera glides along her side and up. In a high window she comes towards the viewer, and he looks from
    /// higher, since it would show where the water ends.
    /// </summary>
    ModelView.Shot FindShot()
    {
        const float wide = 1.5f;
        var way = Ease.InOutSine(Math.Clamp(at / Seconds, 0, 1));
        var window = Owner.Element!.Size;
        if (window.X < window.Y)
            return new ModelView.Shot(-168 + (38 * way), 62 - (10 * way), 1.12f - (0.08f * way));
        var lowest = window.X < window.Y * wide ? 68 : 80;
        return new ModelView.Shot(-140 + (75 * way), lowest - (16 * way), 1.12f - (0.14f * way));
    }

    void ShowTime()
    {
        line.Filled = Math.Clamp(at / Seconds, 0, 1);
        curtain.Tint = Look.Ink.WithAlpha(Math.Clamp(1 - (Math.Min(at, Seconds - at) / FadeSeconds), 0, 1));
    }

    void Move()
    {
        if (sea.Model is not { } model)
        {
            // A slow machine shows a picture of her, which comes nearer.
            sea.Pose.Scale = new Vector3(0.85f + (0.1f * at / Seconds));
            return;
        }
        if (isMoving)
            return;
        isMoving = true;
        model.StartAnimation();
        if (model.DefaultAnimator is { } animator && Array.Find(motions, animator.Has) is { } motion)
            animator.Fire(motion);
    }

    void OnMinimisedChanged(bool minimised) => isMinimised = minimised;
}
