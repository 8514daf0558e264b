using System.Runtime.InteropServices;
using System.Text;

namespace Quarvel.Corvane;

/// <summary>What a mail to the makers says about the player's device and account. No secret is in it.</summary>
public static class EmailSignature
{
    const int RuleLength = 71;

    static readonly (IdentityKind Kind, string Name)[] identities =
    [
        (IdentityKind.Email, "E-Mail"), (IdentityKind.Google, "Google Play"), (IdentityKind.GameCenter, "Game Center"), (IdentityKind.Apple, "Apple Sign In"),
        (IdentityKind.Facebook, "Facebook"),
    ];

    /// <summary>A letter to whoever runs the game, with what he needs to know. False when nothing opens it.</summary>
    public static bool OpenSupportMail(string subject = "Brinewake Support") => Host.Current.Platform.OpenAddress(
        $"mailto:{Constants.SupportEmail}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString("\n" + GetUserDetails())}");

    /// <summary>The same; without a program for mails the player reads where to write.</summary>
    public static void WriteToMakers(string subject = "Brinewake Support")
    {
        if (!OpenSupportMail(subject))
            TextWindow.ShowWindow(Texts.Of("Settings/Write to us"), Markup.Escape(Constants.SupportEmail));
    }

    public static string GetUserDetails()
    {
        var text = new StringBuilder();
        var (account, profile) = (BAASManager.Existing?.Account ?? new(), Profile.UniqueId);
        Add(new('-', RuleLength));
        Add($"Version:{Constants.AppVersion}");
        Add($"Device:{RuntimeInformation.ProcessArchitecture} OS:{RuntimeInformation.OSDescription}");
        Add($"Account ID: {profile}");
        if (account.BaasId is { } id && id != profile)
            Add($"( BAAS ID: {id} )");
        if (!BAASManager.IsAvailable)
        {
            Add($"RegBAAS ID: {BAASManager.RegisteredBAASId}");
            Add($"StoredProfileId: {BAASManager.RememberedProfileId}");
            Add($"ic: {BAASManager.HasInternet}");
        }
        if (SGNManager.RegisteredSGNId is { Length: > 0 } player)
            Add($"Google Play: {player}{(SGNManager.Existing?.SgnId is null ? "(sgnid:null)" : "")}");
        foreach (var (kind, name) in identities)
        {
            if (account.Identities.GetValueOrDefault(kind) is { Length: > 0 } identity)
                Add($"Attached {name}: {identity}");
        }
        Add($"Auth: {BAASManager.StoredAuthType} ");
        Add(new('-', RuleLength));
        return text.Append('\n').ToString();

        void Add(string line) => text.Append(line).Append('\n');
    }
}
