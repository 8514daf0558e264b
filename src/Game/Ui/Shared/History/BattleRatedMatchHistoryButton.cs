/*
 * Makes a clock button and attaches this component to the same object, where it subscribes to the
 * click that opens the list of rated matches.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Leads to the player's rated matches.</summary>
public sealed class BattleRatedMatchHistoryButton : Component
{
    public static SmallSquareButton Make(SceneObject parent)
    {
        var button = Kit.SquareButton(parent, Icon.Clock, name: "Matches").Explained("History/My rated matches");
        button.Owner.Add(new BattleRatedMatchHistoryButton());
        return button;
    }

    /// <summary>
    /// Needs a Button on its owner already, so Make adds the component last.
    /// </summary>
    protected override void Created() => Owner.Get<Button>()!.Clicked += static () => BattleRatedMatchHistoryListWindow.ShowWindow();
}
