namespace Quarvel.Corvane.Interface;

/// <summary>Leads to the player's last quick matches.</summary>
public sealed class MatchHistoryButton : Component
{
    public static SmallSquareButton Make(SceneObject parent)
    {
        var button = Kit.SquareButton(parent, Icon.Clock, name: "Matches").Explained("History/My matches");
        button.Owner.Add(new MatchHistoryButton());
        return button;
    }

    protected override void Created() => Owner.Get<Button>()!.Clicked += static () => MatchHistoryListWindow.ShowWindow();
}
