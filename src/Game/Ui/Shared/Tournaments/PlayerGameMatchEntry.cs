using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One player of a game in the bracket: who he is, and how the game has ended for him. An empty one waits for its player.</summary>
public sealed class PlayerGameMatchEntry : PlayerEntry
{
    const float MarkSize = 26;
    const float Faded = 0.45f;
    readonly List<Picture> marks = [];
    readonly bool isLarge;
    SceneObject[] parts = [];
    ElementGroup group = null!;
    Plate backgroundFinalVictory = null!;
    Picture displayVictory = null!;
    Picture displayDefeat = null!;
    Picture displayKicked = null!;
    Picture displaySurrendered = null!;
    bool isDecided;

    /// <param name="isLarge">For a bracket that is shown smaller than it is.</param>
    public PlayerGameMatchEntry(bool isLarge = false) => this.isLarge = isLarge;

    protected override bool ShowEliminationMatchDetailsOnUserOnlineStateDisplay => true;
    protected override float FaceSize => isLarge ? 56 : 36;

    /// <summary>Keeps the name clear of what lies over the entry's right side; 0 when nothing does.</summary>
    public void LeaveRoom(float width)
    {
        Owner.Get<Row>()!.Padding = new(6, 2, width > 0 ? width + 8 : Look.Gap, 2);
        ShowSigns(width <= 0 && !isLarge && !isDecided && PlayerData is not null);
    }

    public override void Init(HumanPlayerData? playerData)
    {
        isDecided = false;
        foreach (var part in parts)
            part.Active = playerData is not null;
        group.Opacity = playerData is null ? Faded : 1;
        backgroundFinalVictory.Owner.Active = false;
        Mark(null);
        if (playerData is null)
        {
            Forget();
            return;
        }
        base.Init(playerData);
        ShowSigns(!isLarge);
    }

    public void SetVictory(bool animated, float delay) => Decide(displayVictory, animated, delay);
    public void SetDefeat(bool animated, float delay) => Decide(displayDefeat, animated, delay);
    public void SetKicked(bool animated, float delay) => Decide(displayKicked, animated, delay);
    public void SetSurrendered(bool animated, float delay) => Decide(displaySurrendered, animated, delay);
    public void SetFinalVictory() => backgroundFinalVictory.Owner.Active = true;

    protected override void Created()
    {
        base.Created();
        (Owner.Get<Row>()!.Spacing, Owner.Get<Plate>()!.TakesTouches) = (8, false);
        group = Owner.Add(new ElementGroup());
        parts = [.. Owner.Children];
        foreach (var label in isLarge ? Owner.GetAllInTree<Label>(includeInactive: true) : [])
            label.Style = label.Style with { Size = label.Style.Size * 1.35f };
        displayVictory = MakeMark(Icon.Check, Look.Gain, "Bracket/Has won");
        displayDefeat = MakeMark(Icon.Close, Look.Quiet, "Bracket/Has lost");
        displayKicked = MakeMark(Icon.Exit, Look.Warning, "Bracket/Was sent away");
        displaySurrendered = MakeMark(Icon.Flag, Look.Quiet, "Bracket/Has given up");
        var ground = Kit.Box(Owner, "FinalVictory");
        ground.GetOrAdd<LayoutItem>().IsIgnored = true;
        ground.Element!.Fill();
        backgroundFinalVictory = ground.Add(new Plate { Image = Plates.CardFrame, Tint = Look.Gain });
        Init(null);
    }

    protected override void ShowState(UserOnlineStateDisplay display)
    {
        if (isDecided)
            display.Owner.Active = false;
        else if (PlayerData!.IsThisAccountsPlayer)
            display.Tell(Texts.Of("Bracket/You"), Look.Foam);
        else
            base.ShowState(display);
    }

    /// <summary>Rank and flag matter while one may still meet him.</summary>
    void ShowSigns(bool show)
    {
        Owner.GetInTree<RankDisplay>(includeInactive: true)!.Owner.Active = show;
        Owner.GetInTree<FlagDisplay>(includeInactive: true)!.Owner.Active = show;
    }

    Picture MakeMark(Icon icon, Rgba color, string term)
    {
        var size = isLarge ? MarkSize * 1.5f : MarkSize;
        var mark = Kit.Sign(Owner, icon, color, size).Explained(term);
        mark.Owner.Name = term[(term.IndexOf('/') + 1)..];
        marks.Add(mark);
        return mark;
    }

    void Decide(Picture mark, bool animated, float delay)
    {
        isDecided = true;
        ShowSigns(false);
        ShowState();
        if (animated)
            After(delay, () =>
            {
                Mark(mark);
                mark.Owner.PunchScale(new Vector3(0.1f), 0.5f);
                SoundManager.PlayMatchRewardImpactSound();
            });
        else
            Mark(mark);
    }

    /// <summary>Whoever is out steps back.</summary>
    void Mark(Picture? shown)
    {
        foreach (var mark in marks)
            mark.Owner.Active = mark == shown;
        if (shown is not null)
            group.Opacity = shown == displayVictory ? 1 : Faded;
    }
}
