namespace Quarvel.Corvane;

/// <summary>How it goes on when the server refuses an identity.</summary>
public enum AfterRefusal
{
    Report = 0,

    /// <summary>Once more, without the profile that this device remembers. The same refusal again is reported.</summary>
    WithoutProfile,

    /// <summary>The same, also without the device's own secret, so that a new profile begins.</summary>
    AsSomebodyNew,

    /// <summary>By the device's own secret instead.</summary>
    Anonymously,

    /// <summary>The server has lost the account. The device's own secret begins a new one, which gets the address.</summary>
    WithAddress,

    /// <summary>It leads to another account, which is merged with the open one.</summary>
    Merge,

    /// <summary>It leads to another account. The player chooses between that and the open one.</summary>
    AskForAccount,
}
