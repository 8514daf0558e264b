/*
 * Opens the windows for signing in, registering and guarding the chat on the empty wall, with
 * callbacks that do nothing, so an answer leads no further here. Exhibit finds these methods by
 * reflection, so a further public method becomes a screen by itself.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>What asks a player who he is.</summary>
public sealed class Accounts : EmptyHall
{
    public void Login() => LoginWindow.ShowWindow(
        Texts.Of("Windows/Login"), Texts.Of("Windows/Log in to your account. Local Data will be overwritten!"), static (_, _) => { }, "ida@example.org");

    public void Registration() => RegistrationWindow.ShowWindow(
        Texts.Of("Windows/Register with e-mail"), Texts.Of("Windows/Register with e-mail for cross-platform advantages"), static (_, _) => { });

    public void ChatLock() => PasswordWindow.ShowWindow(
        Texts.Of("Windows/Password Protection"), Texts.Of("Windows/Lock chat settings with a password"), static _ => { },
        PasswordWindowType.PasswordCreation);

    public void ChatKinds() => GameOptionsChatTypeWindow.ShowWindow(static () => { });
}
