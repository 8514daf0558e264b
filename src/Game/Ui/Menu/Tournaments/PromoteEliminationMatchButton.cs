namespace Quarvel.Corvane.Interface;

/// <summary>Tells the tournaments' lobby that there is room in the one for which the player waits. It rests for a while after each call.</summary>
public sealed class PromoteEliminationMatchButton : Component
{
    readonly NormalButton button;

    PromoteEliminationMatchButton(NormalButton button) => this.button = button;

    public static void Make(SceneObject parent)
    {
        var button = Kit.PrimaryButton(parent, "Tournaments/Call others", PublicMatchmaking.Promote);
        button.Owner.Active = EliminationMatchSettings.PromotionButtonEnabled;
        button.Owner.Add(new PromoteEliminationMatchButton(button));
    }

    protected override void Frame() => button.IsInteractable = Host.Current.Clock.RealTime >= PublicMatchmaking.NextPromotion;
}
