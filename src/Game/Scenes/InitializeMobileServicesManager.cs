namespace Quarvel.Corvane.Interface;

/// <summary>Lets the start wait for what keeps the player's events. A start anew finds it there.</summary>
static class InitializeMobileServicesManager
{
    public static SceneStep Step => new("services", static done => MobileServicesManager.Init(done));
}
