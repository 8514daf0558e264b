namespace Quarvel.Corvane.Interface;

/// <summary>Lets the button on which it is put lead to the player's medals.</summary>
public sealed class MedalsButton : Component
{
    protected override void Created() => Owner.Get<Button>()!.Clicked += static () => MedalsWindow.ShowWindow();
}
