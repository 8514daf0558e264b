/*
 * Takes notice of matches and visited screens through one shared object, but the methods have
 * empty bodies, so a call stores and sends nothing.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Counts what players do. Nobody listens yet.</summary>
public sealed class Tracker
{
    static Tracker? instance;

    /// <summary>
    /// Created at the first read; later reads return the same object.
    /// </summary>
    public static Tracker Instance => instance ??= new Tracker();

    public void OnGameStarted(GameSetup setup) { }
    public void OnGameFinished(GameSetup setup, FinalResultData results) { }
    public void OnGameOverExtraCheck() { }
    public void OnInvalidSetupDuringGameDetected(bool isInvalid, bool isDoubleUsed) { }
    public void OnGridHackExecuted() { }
    public void OnShowWindow(Window window) { }
    public void OnShowPanel(Panel panel) { }
    public void OnShowPage(Page page) { }
}
