namespace Quarvel.Corvane.Interface;

/// <summary>
/// Asks two people at one screen to change seats. It covers everything from its first frame: the next player's ships already stand
/// beneath it.
/// </summary>
public class PlayerTurnPanel : Panel
{
    protected Label TextHeadline { get; private set; } = null!;
    protected Label TextMain { get; private set; } = null!;

    /// <summary>Room for more than the way on.</summary>
    protected SceneObject Buttons { get; private set; } = null!;

    /// <summary>Turn 0 is the placing of the fleet.</summary>
    public virtual void Init(int turn, int playerNumber)
    {
        TextHeadline.Text = turn == 0 ? Texts.Of("Windows/Setup") : TurnText(turn);
        TextMain.Text = Texts.Of((turn == 0, playerNumber) switch
        {
            (true, 1) => "Windows/Player 1 place your ships!",
            (true, _) => "Windows/Player 2 place your ships!",
            (false, 1) => "Windows/It's your turn Player 1",
            _ => "Windows/It's your turn Player 2",
        });
    }

    protected virtual void OnButtonContinue() => PopOut();
    protected override bool FadesIn => false;
    protected override void OnPopOutCompleted() => LeaveScreen();
    protected override void OnPlayAudioPopIn() { }
    protected override void OnPlayAudioPopOut() { }

    protected override void Build()
    {
        Kit.Backdrop(Owner);
        var middle = Kit.Column(Owner, "Middle", Look.Margin);
        middle.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(540, 330));
        middle.Get<Column>()!.Align = new(0.5f);
        TextHeadline = Kit.Caption(middle, text: "", align: TextAlign.Center, name: "Headline");
        TextHeadline.Style = Look.Caption with { Size = 20 };
        TextMain = Kit.Headline(middle, text: "", align: TextAlign.Center, name: "Main");
        Kit.Text(middle, "Windows/Hand over the seat", align: TextAlign.Center, name: "Note");
        Buttons = Kit.Row(middle, "Buttons", Look.PrimaryHeight);
        Kit.PrimaryButton(Buttons, "Windows/Continue", () => OnButtonContinue());
    }

    protected static string TurnText(int turn) => Texts.Of("Turn {turn}", ("turn", turn));
}
