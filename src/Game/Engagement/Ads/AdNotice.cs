namespace Quarvel.Corvane.Ads;

/// <summary>What becomes of an advertisement.</summary>
public enum AdNotice
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,

    /// <summary>A video was watched as long as its reward asks for. It has yet to close.</summary>
    Rewarded,
    Closed,
}
