namespace Brinewake.Gallery;

/// <summary>An account without a server, for screens that show who is signed in.</summary>
sealed class MadeUpAccount(string? email = null) : BAASManager
{
    protected override bool HasSession => true;
    protected override bool HasServer => true;

    protected override void Created()
    {
        base.Created();
        (IsConnected, RegisteredBAASId) = (true, "3f1c2a90-ida");
        if (email is null)
            return;
        Account.Identities.Add(IdentityKind.Email, email);
        PlayerPrefsWrapper.SetBool("baas_cds", true); // the gallery leaves the system's keyring alone
    }

    public static void SignIn(string? email = null) => new SceneObject(nameof(MadeUpAccount)).Add(new MadeUpAccount(email));
}
