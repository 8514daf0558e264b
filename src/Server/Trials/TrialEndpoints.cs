using Brinewake.Server.Scripts;

namespace Brinewake.Server.Trials;

/// <summary>How a trial in another process moves the clock and chooses answers. They exist only where trials are allowed.</summary>
static class TrialEndpoints
{
    public static void MapTrials(this WebApplication app)
    {
        app.MapPost("/trial/answer", static (TrialRule rule, TrialSwitch trials) => trials.Add(rule));
        app.MapGet("/trial/work", static () => ServerWork.Now);
        app.MapPost("/trial/clock", static (double seconds, TimeProvider clock) =>
            ((MovableClock)clock).Move(TimeSpan.FromSeconds(seconds)));
    }
}
