using System.Globalization;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Talk;

/// <summary>What players say, as others get it. Who says it is written here, whatever his game tells.</summary>
sealed class Speech(ContentFiles content)
{
    /// <summary>With all that a game tells of its player.</summary>
    const int Longest = 8 * 1024;

    /// <summary>
    /// His flag, portrait and adornments, his language, and how he wants to be talked to: what a game may say of its player.
    /// </summary>
    static readonly string[] looks =
    [
        "cc", "cntry", "at", "avtr", "et", "d_e", "d_n", "d_f", "d_of", "d_fxn", "d_fxp", "d_l", "lc", "ct", "wf", "av",
    ];

    /// <summary>One that is of none of these kinds, or too much, is refused.</summary>
    public ChatRecord Read(Player player, string text, IReadOnlyCollection<ChatMessageType> kinds)
    {
        var said = new ChatRecord();
        if (text.Length <= Longest)
            said.FromJSON(text);
        if (!kinds.Contains(said.ChatMessageType))
            throw new FormatException("Nobody says such things here.");
        said.Message = said.Message is { } words ? ChatText.Tidy(words) : null;
        if (said.IsWords && string.IsNullOrEmpty(said.Message))
            throw new FormatException("These words are empty.");
        if (said.IsWords && player.Record.Voice == Voice.Silenced)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.ChatClosed, "The chat is closed to you.");
        said.Speaker = Describe(player, said.Speaker);
        return said;
    }

    /// <summary>For the others, whose business it is not whom he has blocked.</summary>
    public static string Write(ChatRecord said)
    {
        said.BlackListIds = null;
        return said.ToJSON();
    }

    /// <summary>
    /// Once for each place, also when the call comes again after a breakdown. Not by status 429: the line would send the same words again and
    /// again, and they would arrive when nobody expects them.
    /// </summary>
    public static void Take(ChatPace pace, Player player, params IEnumerable<string> places)
    {
        var message = player.NameMessage();
        foreach (var place in places)
        {
            if (!pace.Take(player.Now - DateTimeOffset.UnixEpoch, TalkCalls.Hash($"{message} {place}")))
                throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooMuchSaid, "Too much said at once.");
        }
    }

    /// <summary>A player as his words tell of him: who he is and what he has earned the server knows, and his game only how he looks.</summary>
    public Record Describe(Player player, Record? told = null)
    {
        var speaker = new Record((told ?? []).Where(static entry => looks.Contains(entry.Key)))
        {
            ["id"] = player.Id, ["n"] = player.Record.Name ?? "",
        };
        player.Record.Merits.Correct(speaker, player.Now);
        if (content.IsDeveloper(player.Id))
            speaker["usrrl"] = Developers.Role.ToString(CultureInfo.InvariantCulture);
        return speaker;
    }
}
