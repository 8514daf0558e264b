namespace Quarvel.Corvane;

/// <summary>How a refused sign-in goes on.</summary>
public enum AfterRefusal
{
    Report = 0,

    /// <summary>Once more, without the profile that this device remembers. The same refusal again is reported.</summary>
    WithoutProfile,

    /// <summary>The same, also without the device's own secret, so that a new profile begins.</summary>
    AsSomebodyNew,

    /// <summary>By the device's own secret instead.</summary>
    Anonymously,
}
