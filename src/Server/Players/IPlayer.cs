using Orleans.Concurrency;

namespace Brinewake.Server.Players;

/// <summary>
/// The one owner of a player's record. While it runs a script it hears nobody else, so two players whose scripts call each other would wait
/// for ever: read others from the tables, and tell them something through <see cref="Tell"/>, which never waits.
/// </summary>
public interface IPlayer : IGrainWithStringKey
{
    /// <summary>Begins a session and gives the whole answer to a sign-in.</summary>
    Task<string> SignIn(Arrival arrival);

    Task<Reply> Call(PlayerCall call);

    /// <summary>Ends an account that nobody would miss, unless he is signed in after all.</summary>
    Task EndUnused();

    /// <summary>Gives the secret for a link with which he may choose a new password within the hour.</summary>
    Task<string> MakePasswordLink();

    Task<bool> KnowsPasswordLink(string secret);

    /// <summary>
    /// Takes the hash of a new password, which from now on is all that opens the profile. Tells for which address; for none when the link is
    /// not good.
    /// </summary>
    Task<string?> ChangePassword(string secret, string password);

    /// <summary>The owner of the address does not want it here. False when that is settled already.</summary>
    Task<bool> TakeAddressOff(string secret);

    /// <summary>Decides how far his words go. Nobody else's scripts may wait for this.</summary>
    Task GiveVoice(Voice voice);

    /// <summary>Whoever may show no pictures of his own loses those that he has. Nobody else's scripts may wait for this.</summary>
    Task AllowPictures(bool may);

    /// <summary>
    /// The player is connected there, unless he has opened a newer line elsewhere. Tells how far his words go on it; none when the session is none
    /// of his.
    /// </summary>
    [AlwaysInterleave]
    Task<Voice?> Connect(string secret, LineEnd end, DateTimeOffset since);

    /// <summary>That connection has ended; false when the player has another one by now.</summary>
    [AlwaysInterleave]
    Task<bool> Disconnect(string connection);

    /// <summary>Sends a notice to the player's game if it is connected, and says whether it is.</summary>
    [AlwaysInterleave]
    Task<bool> Tell(int kind, string text);
}
