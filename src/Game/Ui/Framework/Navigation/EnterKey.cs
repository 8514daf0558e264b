namespace Quarvel.Corvane.Interface;

/// <summary>Enter does what the screen is there for. Whoever presses it without looking must lose nothing by it.</summary>
static class EnterKey
{
    /// <summary>Presses the one bright button, or the only one; none where the choice is the player's.</summary>
    /// <param name="takesTheOnlyOne">Not during a battle, where the only button leads out of it.</param>
    public static void PressIn(SceneObject shown, bool takesTheOnlyOne = true)
    {
        if (!Host.Current.Keys.IsPressed(Key.Enter))
            return;
        var buttons = shown.GetAllInTree<QVButtonBase>().FindAll(static button => button.Answers && button.Kind is not (null or ButtonKind.Option));
        var bright = buttons.FindAll(static button => button.Kind is ButtonKind.Action or ButtonKind.Go);
        var meant = bright.Count > 0 || !takesTheOnlyOne ? bright : buttons;
        if (meant is [{ Kind: not ButtonKind.Alarm } only] && Host.Current.Keys.Take(Key.Enter))
            only.Click();
    }
}
