namespace Quarvel.Corvane.Interface;

/// <summary>A "?" that opens the help book at the page about what stands beside it.</summary>
public static class InstructionsButton
{
    public static void Make(SceneObject row, InstructionsPageType page = InstructionsPageType.Start) =>
        Make(row, () => page);

    /// <summary>For a screen whose parts have pages of their own.</summary>
    public static void Make(SceneObject row, Func<InstructionsPageType> page) =>
        Kit.SquareButton(row, Icon.Help, () => InstructionsWindow.ShowWindow(page()), "Instructions").Explained("Settings/Help");
}
