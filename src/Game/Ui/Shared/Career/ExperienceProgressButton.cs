namespace Quarvel.Corvane.Interface;

/// <summary>Lets the part on which it is put lead to the road of experience.</summary>
public sealed class ExperienceProgressButton : Component
{
    BadgeNewRank? badge;

    /// <summary>The player has just been promoted: a badge says so, and the road leads up to the new rank.</summary>
    public void TellPromotion()
    {
        badge = Kit.Badge(Owner, new BadgeNewRank());
        // Ends with the part: in a high window that stands at the very edge, which would cut off a long word.
        (badge.Owner.Element!.Pivot, badge.Owner.Element.Position) = (new(1, 0.5f), default);
    }

    protected override void Created()
    {
        if (Owner.Get<Button>() is null)
        {
            Owner.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
            Owner.Add(new Button());
        }
        Owner.Get<Button>()!.Clicked += Open;
    }

    void Open()
    {
        ExperienceProgressWindow.ShowWindow(scrollToPosition: badge is { IsVisible: true }, highlightLatest: badge is not null);
        badge?.SetWatched();
    }
}
