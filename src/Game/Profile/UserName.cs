using System.Globalization;
using System.IO.Hashing;
using System.Text;

namespace Quarvel.Corvane;

/// <summary>The rules for the player's name. Where there is a server, nobody else has the same one.</summary>
public static class UserName
{
    public const int Longest = 20;
    const int Shortest = 3;
    const int Offers = 10;
    const string FirstChoiceKey = "nameChosenAt";
    static readonly TimeSpan timeToMend = TimeSpan.FromMinutes(15);

    /// <summary>The account has no name of its own yet, and gets one at the end of the login.</summary>
    public static bool IsForceNameChange { get; set; }

    /// <summary>In gold.</summary>
    public static int PriceTokenUserNameChange { get; set; } = 100;
    public static int CountTokenUserNameChange { get; set; }

    /// <summary>
    /// Whether another name costs nothing now. The server, which decides, lets a player mend the first one that he has chosen; this device
    /// only knows when he did so here.
    /// </summary>
    public static bool IsFree => !BAASManager.IsAvailable || CountTokenUserNameChange > 0
        || Host.Current.Clock.Now - DateTimeOffset.FromUnixTimeMilliseconds(PlayerPrefsWrapper.GetLong(FirstChoiceKey)) < timeToMend;

    /// <summary>Forgets with the player when he has chosen.</summary>
    public static void Forget() => PlayerPrefsWrapper.DeleteKey(FirstChoiceKey);

    public static bool IsNameInvalid(string? name) => !HasRightLength(name) || PlayerName.IsMixed(name!) || NameGuard.IsBadName(name);

    static bool HasRightLength(string? name) => name is { Length: >= Shortest and <= Longest };

    public static string GetTextInputDescriptionForChangeName() =>
        $"{Texts.Of("System/Username must be between 3 and 20 characters.")}\n\n" +
        $"{Texts.Of("System/info_uniquePlayerNames2")} {Texts.Of("System/info_uniquePlayerNames3")}";

    public static void ProcessStatistics(Record statistics) =>
        statistics.Read("tokenChangeUserName", static count => CountTokenUserNameChange = QVHelper.SafeIntCast(count));

    public static void ProcessAttributes(Record attributes) => IsForceNameChange = !attributes.ContainsKey("ForcedNameChangeDone");

    /// <summary>Gives each account that needs it a name of its own when it signs in.</summary>
    public static void Watch() => BAASManager.On_LoginFlowCompleted += static () =>
    {
        if (IsForceNameChange && !BAASManager.OverrideProfileData)
            ForceChangeName(Profile.Instance.ChosenName, static (_, name) => Constants.LogDebug($"FORCE NameChange: {name}"));
    };

    /// <summary>Calls back with the name that was asked for, or with the old one where it breaks the rules.</summary>
    public static void Change(string newName, Action<bool, string> onComplete)
    {
        newName = PlayerName.Clean(newName);
        if (newName == Profile.DisplayName)
        {
            onComplete(true, newName);
            return;
        }
        if (IsNameInvalid(newName))
        {
            TextWindow.ShowWindow(Texts.Of("System/Oops"), Texts.Of(HasRightLength(newName)
                ? "System/Nobody may be called that." : "System/Username must be between 3 and 20 characters."));
            onComplete(false, Profile.DisplayName);
            return;
        }
        if (!BAASManager.IsAvailable)
        {
            Take(newName);
            onComplete(true, newName);
            return;
        }
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.ChangeUniqueDisplayName(newName, null, forceRename: false, granted =>
        {
            ProgressIndicatorWindow.Close(instantly: false);
            if (!PlayerPrefsWrapper.HasKey(FirstChoiceKey))
                PlayerPrefsWrapper.SetLong(FirstChoiceKey, Host.Current.Clock.Now.ToUnixTimeMilliseconds());
            Take(granted);
            onComplete(true, newName);
        }, error =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            if (BackendErrors.ReasonOf(error) == Reason.NoToken)
                PlayerPrefsWrapper.SetLong(FirstChoiceKey, 0); // he had chosen before, elsewhere
            ErrorWindow.ShowWindow(error, null);
            onComplete(false, newName);
        });
    }

    /// <summary>Takes the player's name if it is free, or else one like it.</summary>
    public static void ForceChangeName(string currentName, Action<bool, string> onComplete)
    {
        if (!BAASManager.IsAvailable)
        {
            onComplete(false, currentName);
            return;
        }
        var offers = IsNameInvalid(currentName)
            ? GetAlternativeNames()
            : [.. GetHashNames(currentName, RemoteConfigManager.AlternativeNameHashLength), .. GetHashNames(currentName, -1)];
        if (string.IsNullOrEmpty(currentName))
        {
            currentName = offers[0];
            offers.RemoveAt(0);
        }
        var before = Profile.Instance.ChosenName;
        BAASManager.Instance.ChangeUniqueDisplayName(currentName, offers, forceRename: true, granted =>
        {
            IsForceNameChange = false;
            if (Profile.Instance.ChosenName == before) // else he has chosen one meanwhile, which goes up by itself
                Take(granted);
            onComplete(true, currentName);
        }, _ => onComplete(false, currentName));
    }

    /// <summary>With so many digits behind it; with all of them for a number below 1. A long name gives way to them.</summary>
    public static List<string> GetHashNames(string name, int countNumbers) =>
        [.. Numbers().Select(number => Number(name, countNumbers > 0 && countNumbers < number.Length ? number[..countNumbers] : number))];

    public static List<string> GetAlternativeNames() => GetHashNames("Player", -1);

    static string Number(string name, string digits)
    {
        var length = Math.Min(name.Length, Longest - digits.Length - 1);
        if (length < name.Length && char.IsHighSurrogate(name[length - 1]))
            length--;
        return $"{name[..length].TrimEnd()} {digits}";
    }

    static IEnumerable<string> Numbers()
    {
        var time = Encoding.UTF8.GetBytes(Host.Current.Clock.Now.LocalDateTime.ToString(CultureInfo.InvariantCulture));
        return Enumerable.Range(0, Offers).Select(seed => XxHash32.HashToUInt32(time, seed).ToString(CultureInfo.InvariantCulture));
    }

    static void Take(string name)
    {
        Profile.SetDisplayName(name);
        Profile.RaiseEvent_DisplayNameChanged(name);
    }
}
