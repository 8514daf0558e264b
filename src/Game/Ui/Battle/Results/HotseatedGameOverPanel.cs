namespace Quarvel.Corvane.Interface;

/// <summary>Names the winner of two people at one screen, and lets both look at the boards.</summary>
public sealed class HotseatedGameOverPanel : PlayerTurnPanel
{
    public override void Init(int turn, int playerNumber)
    {
        TextHeadline.Text = TurnText(turn);
        TextMain.Text = Texts.Of(playerNumber == 1 ? "Windows/Player 1 is the winner!" : "Windows/Player 2 is the winner!");
    }

    protected override void OnButtonContinue() => GameStateManager.Instance.OnGameOverContinue();

    protected override void Build()
    {
        base.Build();
        Kit.SecondaryButton(Buttons, "Windows/Show boards", OpenPanel<BoardsPanel>).Owner.SiblingIndex = 0;
        Owner.FindInTree("Note")!.Active = false;
    }
}
