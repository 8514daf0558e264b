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
        said.Speaker = Describe(player.Id, player.Record.Name, said.Speaker);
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

    /// <summary>A player as his words tell of him, with what his game adds.</summary>
    public Record Describe(string player, string? name, Record? told = null)
    {
        var speaker = new Record(told ?? []) { ["id"] = player, ["n"] = name ?? "" };
        speaker.Remove("usrrl");
        if (content.IsDeveloper(player))
            speaker["usrrl"] = Developers.Role.ToString(CultureInfo.InvariantCulture);
        return speaker;
    }
}
