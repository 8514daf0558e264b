namespace Brinewake.Wire;

/// <summary>Where and how calls travel.</summary>
public static class Protocol
{
    /// <summary>Where a server listens and a game looks when nobody says otherwise.</summary>
    public const string OwnMachine = "http://127.0.0.1:7420";

    /// <summary>A call is posted to this path with its name behind it; its request is the body.</summary>
    public const string CallPath = "/calls/";
    public const string LinePath = "/line";
    public const string FilePath = "/files/";

    /// <summary>What games fetch beside the program.</summary>
    public const string AssetPath = "/assets/";

    /// <summary>The id of a call. The same id again gets the first answer and changes nothing.</summary>
    public const string IdHeader = "Call-Id";
    public const int LongestId = 100;

    /// <summary>
    /// In an answer: from which version of the player's record it is. Answers arrive in any order, and the first one to a call may come again
    /// when much has changed since.
    /// </summary>
    public const string RecordVersion = "recordVersion";

    /// <summary>Why a call was refused, and the sign that a server of the game answered, not some box on the way.</summary>
    public const string ReasonHeader = "Call-Reason";

    /// <summary>What the line that called goes on hearing from now on.</summary>
    public const string TopicsHeader = "Call-Topics";

    /// <summary>What is said on the open line: the game says whose it is, then both say what they like.</summary>
    public const string Open = "Open";
    public const string Send = "Send";
    public const string Notice = "Notice";

    public static readonly TimeSpan SignEvery = TimeSpan.FromSeconds(3);

    /// <summary>A game that has heard nothing for so long opens another line while the old one still counts.</summary>
    public static readonly TimeSpan DoubtAfter = TimeSpan.FromSeconds(7);

    /// <summary>
    /// Without a sign for so long, a line counts as lost at both ends. The other one has as much time to open: from another continent that takes
    /// five trips there and back.
    /// </summary>
    public static readonly TimeSpan LostAfter = 2 * DoubtAfter;
    public const int LongestMessage = 512 * 1024;

    /// <summary>The content of a room's event, as JSON. On its way it may grow threefold and must still fit into a message.</summary>
    public const int LongestEvent = 128 * 1024;

    /// <summary>
    /// Fleets, finds and shots of one player in one match. A game that still loads holds so many, and whoever says more has left: no honest game
    /// has so much to say.
    /// </summary>
    public const int MostInMatch = 250;
    public const int LongestRequest = 2 * 1024 * 1024;
}
