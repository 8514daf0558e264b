using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The small ways out of the menu, folded into one button. It unfolds once by itself, so that one sees that there is more.</summary>
public sealed class QMStart : QuickMenu
{
    const float Side = Look.ButtonHeight;
    const float Distance = 2;

    /// <summary>What the unfolded row covers around its buttons.</summary>
    const float Brim = 8;
    const float StepSeconds = 0.25f;
    const float DelayBetweenOpenAndClose = 0.1f;

    /// <summary>From 0, folded, to 1.</summary>
    float unfolded;
    ElementGroup cgQuickMenuButton = null!;
    ElementGroup cgContent = null!;

    /// <summary>In the upper right corner, where other screens have such buttons, too. It unfolds to the left, over what stands there.</summary>
    public static QMStart Make(SceneObject parent)
    {
        var holder = Kit.Box(parent, "Quick menu");
        holder.Element!.Place(Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin), new(Side));
        return holder.Add(new QMStart());
    }

    public void OpenInstant() => Stand(true);
    public void CloseInstant() => Stand(false);

    protected override void Created()
    {
        var content = Kit.Box(Owner, "Row");
        cgContent = content.Add(new ElementGroup());
        content.Element!.Fill(-Brim, -Brim, -Brim, -Brim);
        content.Add(new Plate { Image = Plates.Sheet, Reach = Plates.Shadow, TakesTouches = true });
        content.Add(new Row { Padding = new(Brim, Brim, Brim, Brim), Spacing = Distance, Stretches = false, Align = new(0, 0.5f) });
        DailyBattlesButton.MakeSmall(content);
        NewsButton.Make(content);
        GiftCodeButton.Make(content);
        AchievementsButton.Make(content);
        InstructionsButton.Make(content);
        ShareButton.Make(content, "start");
        Kit.SquareButton(content, Icon.Back, OnButtonClose, "Fold");
        var folded = Kit.SquareButton(Owner, Icon.Menu, OnButtonOpen, "Unfold").Owner;
        cgQuickMenuButton = folded.Add(new ElementGroup());
        Kit.Badge(folded, new BadgeSum { News = true, DailyShip = true });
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
