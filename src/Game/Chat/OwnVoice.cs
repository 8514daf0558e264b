namespace Quarvel.Corvane.Chat;

/// <summary>Follows what the people behind the server decide about the player's words, also amid a match.</summary>
static class OwnVoice
{
    public static void Take(Voice voice)
    {
        var (isClosed, isFake) = (voice == Voice.Silenced, voice == Voice.ToHimself);
        if ((isClosed, isFake) == (ChatClient.ChatIsDisabled, ChatClient.ChatIsFakeChat))
            return;
        var wasClosed = ChatClient.ChatIsDisabled;
        (ChatClient.ChatIsDisabled, ChatClient.ChatIsFakeChat) = (isClosed, isFake);
        if (isClosed && !wasClosed)
            TellOfEnd(Texts.Of("System/The chat is closed to you."));
        if (!GameSetup.IsAvailable || GameSetup.Instance.MyPlayerData is not HumanPlayerData own)
            return;
        own.ChatType = Options.GameOptions.ToldChatType;
        CorvaneNetworkManager.SetRankedGame(own.IsRankedGame); // which tells the opponent, too, how this player may talk
    }

    /// <summary>Between the words of a match, or at the screen's edge: a lobby's chat vanishes with all that stands in it.</summary>
    static void TellOfEnd(string text)
    {
        if (ChatClient.Instance is null)
            Notices.Show(text, Icon.ChatOff);
        else
            ChatClient.AddNotice(text);
    }
}
