using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>The windows that ask for addresses and passwords, filled in by keys alone.</summary>
public sealed class CredentialsWindowTests : GameTest
{
    readonly List<string> heard = [];

    public CredentialsWindowTests() => Kit.Backdrop(Interface);

    [Fact]
    public void Who_mistypes_his_new_password_keeps_the_address()
    {
        RegistrationWindow.ShowWindow("", "", Hear);
        Enter("ida@example.org", "a wide sea", "a wide Sea");
        Assert.IsType<TextWindow>(WindowManager.CurrentWindow);
        Press(Key.Escape);
        Step(seconds: 0.6);
        Assert.Empty(heard);
        Enter("a wide sea", "a wide sea");
        Assert.Equal(["ida@example.org/a wide sea"], heard);
    }

    [Fact]
    public void A_log_in_hands_on_what_was_typed_and_forgets_the_password()
    {
        LoginWindow.ShowWindow("", "", Hear, "ida@example.org");
        Enter(" a wide sea ");
        Assert.Equal(["ida@example.org/ a wide sea "], heard);
        LoginWindow.ShowWindow("", "", Hear);
        Assert.Equal(["", ""], Host.Scenes.FindAll<TextField>().ConvertAll(static field => field.Text));
    }

    [Fact]
    public void The_account_page_names_the_address_as_login_though_the_device_needs_none()
    {
        Guide.Instance.Show(Exhibit.Find("SettingsSafeAccount")!);
        StepUntil(static () => Guide.Instance.HasArrived, 60, "the page shows");
        BAASManager.StoredAuthType = AuthenticationType.Anonymous;
        Host.Screen.Resize(540, 960);
        Step(seconds: 1);
        Assert.EndsWith("Login: e-mail address", Find<Label>("Identity").Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Who_has_forgotten_his_password_gets_a_new_one_from_there()
    {
        LoginWindow.ShowWindow("", "", Hear);
        Step(seconds: 0.6);
        Type("ida@example.org");
        Tap("Forgot your password?");
        Step(seconds: 1);
        Assert.IsType<TextInputWindow>(WindowManager.CurrentWindow);
        Assert.Contains(Host.Scenes.FindAll<TextField>(), static field => field.Owner.ActiveInTree && field.Text == "ida@example.org");
    }

    [Theory]
    [InlineData(PasswordWindowType.Password, "x", null, true)]
    [InlineData(PasswordWindowType.Password, "", null, false)]
    [InlineData(PasswordWindowType.PasswordCreation, "x", "", false)]
    [InlineData(PasswordWindowType.PasswordCreation, "x", "X", false)]
    [InlineData(PasswordWindowType.PasswordCreation, "x", "x", true)]
    public void A_lock_takes_only_a_complete_password(PasswordWindowType type, string password, string? again, bool isTaken)
    {
        PasswordWindow.ShowWindow("", "", heard.Add, type);
        Enter(again is null ? [password] : [password, again]);
        Assert.Equal(isTaken ? [password] : [], heard);
    }

    /// <summary>The first field has the keyboard by itself; Enter leads to the next one and, at last, presses the button.</summary>
    void Enter(params string[] texts)
    {
        Step(seconds: 0.6);
        foreach (var text in texts)
        {
            Type(text);
            Press(Key.Enter);
        }
        Step(seconds: 0.6);
    }

    void Hear(string email, string password) => heard.Add($"{email}/{password}");

    [Theory]
    [InlineData(0, false)]
    [InlineData(5, true)]
    public void Only_who_has_won_something_is_warned_of_its_loss(int gold, bool isWarned)
    {
        MadeUpServer.Start([]);
        GoldCurrency.Set(gold);
        EmailAccount.LogIn("");
        Step(seconds: 1);
        Assert.Equal(isWarned, Host.Scenes.FindAll<Label>().Exists(static label => label.Text.Contains("lost for good", StringComparison.Ordinal)));
        Assert.IsType<LoginWindow>(WindowManager.CurrentWindow);
    }
}
