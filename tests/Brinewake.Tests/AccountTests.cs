using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>Two devices and what leads to the same account.</summary>
public sealed class AccountTests : TwoPlayerTest
{
    const string Address = "ida@example.org";
    const string Password = "a wide sea";

    [Fact]
    public void An_address_leads_another_device_to_the_same_account()
    {
        var account = Of(Ida, static () => BAASManager.Instance.Account.BaasId);
        Assert.Equal("This is no e-mail address.", Link(Ida, "ida", Password));
        Assert.Equal("A password has 6 to 100 letters, figures or signs.", Link(Ida, Address, "short"));
        Assert.Null(Link(Ida, Address, Password));
        Assert.True(Of(Ida, static () => BAASManager.IsRegisteredWithEmail && BAASManager.StoredAuthType == AuthenticationType.Anonymous));

        Assert.StartsWith("This belongs to another account", Link(Bo, Address, Password), StringComparison.Ordinal);
        Assert.StartsWith("The e-mail address and the password", LogIn(Bo, Address, "a wide lake"), StringComparison.Ordinal);
        Assert.Null(LogIn(Bo, Address, Password));
        Assert.Equal(account, Of(Bo, static () => BAASManager.Instance.Account.BaasId));

        // He loses the address but not the account, here and at his next start.
        Assert.Null(Ask(Bo, static (backend, onSuccess, onError) => backend.UnlinkEmailAccount(onSuccess, onError)));
        Assert.False(Of(Bo, static () => BAASManager.HasStoredCredentials || BAASManager.Instance.Account.Identities.Count > 0));
        StartAgain(Bo);
        Assert.Equal(account, Of(Bo, static () => BAASManager.Instance.Account.BaasId));
    }

    void StartAgain(SeparateRun game) => In(game, () =>
    {
        RestartProcess();
        StartProgram();
        StepUntil(() => LineOf(game).IsOpen, 10, "the server lets him in again");
    });

    string? Link(SeparateRun game, string address, string password) =>
        Ask(game, (backend, onSuccess, onError) => backend.LinkEmailAccount(address, password, onSuccess, onError));

    string? LogIn(SeparateRun game, string address, string password) =>
        Ask(game, (backend, onSuccess, onError) => backend.LoginWithEmail(address, password, _ => onSuccess(), onError));

    /// <summary>What the player reads when it has failed, or none.</summary>
    string? Ask(SeparateRun game, Action<BAASManager, Action, Action<Dictionary<string, List<string>>>> ask)
    {
        var (isOver, failure) = (false, default(string));
        In(game, () =>
        {
            ask(BAASManager.Instance, () => isOver = true, error => (isOver, failure) = (true, ErrorWindow.GetRawErrorMessage(error)));
            StepUntil(() => isOver, 40, "the server has answered");
        });
        return failure;
    }

    T Of<T>(SeparateRun game, Func<T> look)
    {
        T seen = default!;
        In(game, () => seen = look());
        return seen;
    }
}
