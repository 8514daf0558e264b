using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The small ways out of the menu, folded into one button. It unfolds once by itself, so that one sees that there is more.</summary>
public sealed class QMStart : QuickMenu
{
    const float Side = Look.ButtonHeight;
    const float Distance = 2;
    const float StepSeconds = 0.25f;
    const float DelayBetweenOpenAndClose = 0.1f;

    /// <summary>From 0, folded, to 1.</summary>
    float unfolded;
    ElementGroup cgQuickMenuButton = null!;
    ElementGroup cgContent = null!;

    /// <summary>Whether it is unfolded, or about to be.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>It unfolds to the right; its place is that of its upper left corner.</summary>
    public static QMStart Make(SceneObject parent, Vector2 place)
    {
        var holder = Kit.Box(parent, "Quick menu");
        holder.Element!.Place(new(0, 1), new(0, 1), new(0, 1), place, new(Side));
        return holder.Add(new QMStart());
    }

    public void OpenInstant() => Stand(true);
    public void CloseInstant() => Stand(false);

    protected override void Created()
    {
        var content = Kit.Box(Owner, "Row");
        cgContent = content.Add(new ElementGroup());
        content.Add(new Row { Spacing = Distance, Stretches = false, Align = new(0, 0.5f) });
        NewsButton.Make(content);
        AchievementsButton.Make(content);
        InstructionsButton.Make(content);
        ShareButton.Make(content, "start");
        // Waits for gift codes: GiftCodeButton
        Kit.SquareButton(content, Icon.Back, OnButtonClose, "Fold");
        var folded = Kit.SquareButton(Owner, Icon.Menu, OnButtonOpen, "Unfold").Owner;
        cgQuickMenuButton = folded.Add(new ElementGroup());
        Kit.Badge(folded, new BadgeSum { News = true });
        Unfold(0);
    }

    protected override void Started() => Run(Tease());

    protected override void OnOpenQuickMenu() => Move(true);
    protected override void OnCloseQuickMenu() => Move(false);

    IEnumerator<Wait> Tease()
    {
        OnOpenQuickMenu();
        yield return Wait.Seconds(DelayBetweenOpenAndClose);
        if (!IsManuallyOpened)
            OnCloseQuickMenu();
    }

    void Move(bool open)
    {
        if (IsOpen == open)
            return;
        IsOpen = open;
        Tween.Kill(Owner);
        Tween.Value(Owner, unfolded, open ? 1 : 0, 2 * StepSeconds, Unfold);
    }

    void Stand(bool open)
    {
        Tween.Kill(Owner);
        IsOpen = open;
        Unfold(open ? 1 : 0);
    }

    /// <summary>First the button goes, then the row comes; between them the place grows.</summary>
    void Unfold(float part)
    {
        unfolded = part;
        (cgQuickMenuButton.Opacity, cgContent.Opacity) = (Math.Max(0, 1 - (2 * part)), Math.Max(0, (2 * part) - 1));
        (cgQuickMenuButton.Owner.Active, cgContent.Owner.Active) = (part < 0.5f, part > 0.5f);
        var buttons = cgContent.Owner.Children.Count(static button => button.Active);
        Owner.Element!.Width = float.Lerp(Side, ((Side + Distance) * buttons) - Distance, part);
    }
}
