using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The game's name in the menu. Once in a run it comes out of the sea mist and lands.</summary>
sealed class TitleLanding : Component
{
    const float FlightSeconds = 0.45f;

    /// <summary>Until the curtain before the menu has gone.</summary>
    const float Delay = 0.4f;
    const float StartScale = 1.3f;
    static bool hasLanded;

    /// <summary>The menu has come, so that somebody sees it.</summary>
    public void PopIn()
    {
        if (hasLanded)
            return;
        hasLanded = true;
        var title = Owner.Get<Label>()!;
        title.Tint = title.Tint.WithAlpha(0);
        title.FadeTo(1, FlightSeconds).After(Delay, SoundManager.PlayLogoAppearsSound);
        Owner.Pose.Scale = new Vector3(StartScale);
        Owner.ScaleTo(1, FlightSeconds).After(Delay).With(Ease.InCubic).WhenDone(SoundManager.PlayLogoHitsSound);
    }
}
