namespace Quarvel.Corvane;

/// <summary>Between two who know each other. The one who has opened the game chooses the rules, and leaving costs nobody anything.</summary>
public class GSMMultiPlayerPlayWithFriends : OnlineMatch
{
    /// <summary>Friends wait for each other: whoever is slow keeps his time.</summary>
    public override int GetRoundLength() => GameSetup.Instance.GetRoundLength();

    protected override void OnPlacingBegun()
    {
        base.OnPlacingBegun();
        if (GameSetup.Instance.IsRematch)
            AdsManager.Instance.ShowMultiPlayerRematchInterstitial(InterstitialPlacement.RematchPlayWithFriends);
    }

    protected override void Leave()
    {
        RoomServiceManager.DeleteCurrentRoomData();
        CorvaneNetworkManager.Kill();
        GameSetup.LoadStartScene();
    }
}
