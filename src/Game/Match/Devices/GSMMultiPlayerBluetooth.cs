namespace Quarvel.Corvane;

/// <summary>Two people in one room, over the radio.</summary>
public class GSMMultiPlayerBluetooth : DeviceMatch
{
    /// <summary>The farewell takes a moment, in which nothing else may be pressed.</summary>
    public override void OnAbortGame()
    {
        InterfaceManager.ShowFaceplate(true);
        base.OnAbortGame();
    }
}
