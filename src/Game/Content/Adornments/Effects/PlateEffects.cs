/*
 * Turns the name of an effect into a template, whose action adds a plain element and then the
 * visual that paints the light. Three of the names share DriftEffect and differ only by the Drift
 * they hand it. An unknown name throws from within that action.
 */
namespace Quarvel.Corvane;

/// <summary>The templates of all effects on plates and around portraits.</summary>
static class PlateEffects
{
    public static ObjectTemplate Find(string drawing, bool isAroundPortrait) => new($"Effect {drawing}", root =>
    {
        root.Add(new Element()).Fill();
        root.Add(Make(drawing, isAroundPortrait));
    });

    static PlateEffect Make(string drawing, bool isAroundPortrait) => drawing switch
    {
        "sonar" => new SonarEffect { IsAroundPortrait = isAroundPortrait },
        "shine" => new ShineEffect { IsAroundPortrait = isAroundPortrait },
        "spray" => new DriftEffect(Drift.Spray) { IsAroundPortrait = isAroundPortrait },
        "snow" => new DriftEffect(Drift.Snow) { IsAroundPortrait = isAroundPortrait },
        "sparks" => new DriftEffect(Drift.Sparks) { IsAroundPortrait = isAroundPortrait },
        "aurora" => new AuroraEffect { IsAroundPortrait = isAroundPortrait },
        _ => throw new FormatException($"There is no effect \"{drawing}\"."),
    };
}
