namespace Quarvel.Corvane.Interface;

/// <summary>The password that keeps others, such as the player's children, from changing how he talks.</summary>
static class ChatLock
{
    /// <summary>Goes on at once, or when the player has opened the lock. However he ends the question, the other callback runs first.</summary>
    public static void Pass(Action go, Action? asked = null)
    {
        if (!Options.GameOptions.ChatProtectionEnabled)
        {
            go();
            return;
        }
        PasswordWindow.ShowWindow(
            Texts.Of("Windows/Password Protection"), Texts.Of("Windows/Please enter your password in order to apply the change"), password =>
            {
                if (Options.GameOptions.OpensChatProtection(password))
                    go();
                else
                    TextWindow.ShowWindow(Texts.Of("System/error"), Texts.Of("System/password doesn't match"));
            }, PasswordWindowType.Password).Over += asked;
    }

    /// <summary>Sets the lock, or takes it away from whoever can open it.</summary>
    public static void Switch(Action changed)
    {
        if (Options.GameOptions.ChatProtectionEnabled)
            Pass(() => Set(null));
        else
            PasswordWindow.ShowWindow(
                Texts.Of("Windows/Password Protection"), Texts.Of("Windows/Lock chat settings with a password"), Set, PasswordWindowType.PasswordCreation);

        void Set(string? password)
        {
            Options.GameOptions.ChatProtectionPassword = password;
            changed();
        }
    }
}
