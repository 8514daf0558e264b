namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerBluetoothLandscape : GSMMultiPlayerBluetooth
{
    /// <summary>Who leaves here keeps his streaks.</summary>
    public override void OnAbortGame()
    {
        InterfaceManager.ShowFaceplate(true);
        LeaveOpponent();
    }

    /// <summary>Both sit in one room: an alarm would call the wrong one.</summary>
    protected override void CallToTurn(Player player) { }
}
