using Brinewake.Line;

namespace Quarvel.Corvane;

public abstract partial class BAASManager
{
    const string AccountKey = "regBAASId";
    const string AuthTypeKey = "storedAuthType";
    const string AnonymousKey = "anonymousId";
    const string ProfileKey = "profileId";
    const string VersionKey = "locDatVersion";
    const string CredentialsKey = "baas_cds";
    const string OwedKey = "addressOwed";

    /// <summary>Whose data this device holds.</summary>
    public static string? RegisteredBAASId
    {
        get => HasBAASIdentifier ? PlayerPrefsWrapper.GetString(AccountKey) : null;
        set
        {
            if (value is null)
                PlayerPrefsWrapper.DeleteKey(AccountKey);
            else
                PlayerPrefsWrapper.SetString(AccountKey, value);
        }
    }

    public static bool HasBAASIdentifier => PlayerPrefsWrapper.HasKey(AccountKey);

    /// <summary>
    /// The secret by which the server knows a player without a name. It is on the disk before the server makes a profile for it, or nobody
    /// would find that again.
    /// </summary>
    public static string FindAnonymousId()
    {
        if (!PlayerPrefsWrapper.HasKey(AnonymousKey))
        {
            PlayerPrefsWrapper.SetString(AnonymousKey, AnonymousId.New());
            PlayerPrefsWrapper.Save();
        }
        return PlayerPrefsWrapper.GetString(AnonymousKey);
    }

    /// <summary>Whether this device has a secret that has led to the account it remembers.</summary>
    public static bool IsKnownDevice => PlayerPrefsWrapper.HasKey(AnonymousKey) && RememberedProfileId is not null;

    public static void ForgetAnonymousId() => PlayerPrefsWrapper.DeleteKey(AnonymousKey);

    /// <summary>
    /// In which profile the last sign-in ended. The next one names it, so that the player learns of it when he would come to another one.
    /// </summary>
    public static string? RememberedProfileId
    {
        get => PlayerPrefsWrapper.HasKey(ProfileKey) ? PlayerPrefsWrapper.GetString(ProfileKey) : null;
        set
        {
            if (value is null)
                PlayerPrefsWrapper.DeleteKey(ProfileKey);
            else
                PlayerPrefsWrapper.SetString(ProfileKey, value);
        }
    }

    public static AuthenticationType StoredAuthType
    {
        get => (AuthenticationType)PlayerPrefsWrapper.GetInt(AuthTypeKey);
        set
        {
            PlayerPrefsWrapper.SetInt(AuthTypeKey, (int)value);
            PlayerPrefsWrapper.Save();
        }
    }

    /// <summary>With what the player last signed in, as he reads it.</summary>
    public static string ReadableAuthenticationType => Texts.Of($"Social/login_{StoredAuthType}");

    public static bool IsRegisteredWithEmail =>
        HasStoredCredentials && Existing?.Account.Identities.ContainsKey(IdentityKind.Email) == true;

    /// <summary>The version of the server's data that this device holds.</summary>
    public static long LocalDataVersion
    {
        get => PlayerPrefsWrapper.GetLong(VersionKey);
        set => PlayerPrefsWrapper.SetLong(VersionKey, value);
    }

    /// <summary>Tells it by a mark in the plain store: to ask the system's keyring may bring up a question for the player.</summary>
    public static bool HasStoredCredentials => PlayerPrefsWrapper.GetBool(CredentialsKey);

    /// <summary>The server has lost the account to which the stored address led, and has not yet heard to which it leads now.</summary>
    public static bool IsAddressOwed
    {
        get => PlayerPrefsWrapper.GetBool(OwedKey);
        set
        {
            if (value)
                PlayerPrefsWrapper.SetBool(OwedKey, true);
            else
                PlayerPrefsWrapper.DeleteKey(OwedKey);
        }
    }

    public static void StoreCredentials(string email, string password) => Keep(email, password, isAccepted: true);

    /// <summary>Keeps what the player wants to sign in with, until the server has said whether he may.</summary>
    public static void PromiseCredentials(string email, string password)
    {
        if (!HasStoredCredentials)
            Keep(email, password, isAccepted: false);
    }

    /// <summary>
    /// The server tells with which address the account can be entered; promised credentials hold if it is theirs. While the keyring is locked
    /// nobody knows, and the promise waits for another sign-in.
    /// </summary>
    public static void SettleCredentials(string? email)
    {
        if (HasStoredCredentials || !PlayerPrefsWrapper.HasKey(CredentialsKey))
            return;
        if (email is not null && !Host.Current.Secrets.TryGet(CredentialsKey, out _))
            return;
        if (email is not null && email.Equals(ReadCredentials()?.GetValueOrDefault("em") as string, StringComparison.OrdinalIgnoreCase))
            PlayerPrefsWrapper.SetBool(CredentialsKey, true);
        else
            DeleteCredentials();
    }

    /// <summary>The address under "em" and the password under "pw"; none when the keyring does not give them away.</summary>
    public static Record? GetStoredCredentials() => HasStoredCredentials ? ReadCredentials() : null;

    static void Keep(string email, string password, bool isAccepted)
    {
        Host.Current.Secrets.Set(CredentialsKey, Json.Write(new Record { ["em"] = email, ["pw"] = password }));
        PlayerPrefsWrapper.SetBool(CredentialsKey, isAccepted);
        PlayerPrefsWrapper.Save();
    }

    static Record? ReadCredentials() => Json.TryReadRecord(Host.Current.Secrets.Get(CredentialsKey), out var credentials) ? credentials : null;

    public static void DeleteCredentials()
    {
        if (!PlayerPrefsWrapper.HasKey(CredentialsKey))
            return;
        Host.Current.Secrets.Set(CredentialsKey, null);
        PlayerPrefsWrapper.DeleteKey(CredentialsKey);
        IsAddressOwed = false;
        PlayerPrefsWrapper.Save();
    }
}
