namespace Quarvel.Corvane.Interface;

/// <summary>What a button means on its screen. There is one primary action; everything else is steel.</summary>
public enum ButtonKind
{
    Steel,

    /// <summary>The one thing that the screen is there for.</summary>
    Action,

    /// <summary>The action that starts a battle.</summary>
    Go,

    /// <summary>What cannot be taken back.</summary>
    Alarm,

    /// <summary>One of several options; its colour tells whether it is chosen.</summary>
    Option,
}
