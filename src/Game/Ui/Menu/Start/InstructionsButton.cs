namespace Quarvel.Corvane.Interface;

/// <summary>A "?" that explains what stands beside it.</summary>
public static class InstructionsButton
{
    const string Book = "InstructionsWindow";

    /// <summary>Opens the help book, at a place that is named or at its beginning.</summary>
    public static void Make(SceneObject row, string? anchorName = null)
    {
        if (WindowManager.HasWindow(Book))
            Kit.SquareButton(row, Icon.Help, () => WindowManager.OpenWindow(anchorName is null ? Book : $"{Book}:{anchorName}"), "Instructions").Explained("FAQ/instructions");
    }
}
