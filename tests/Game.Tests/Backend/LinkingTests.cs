/*
 * Checks when an address and its password count as linked, and which name a player ends up with.
 * LogIn makes a fresh server, starts the game on it and lets Welcome answer the login. It has to
 * run first, because the field server is null until then. PlayedKeyring keeps secrets in memory
 * and can be locked to play a keyring that does not open.
 */
namespace Quarvel.Corvane.Tests.Backend;

public sealed class LinkingTests : GameTest
{
    const string Address = "ida@example.org";
    const string Password = "a wide sea";
    PlayedServer server = null!;

    public LinkingTests() : base(showsContent: false) { }

    /// <summary>The game ends before it hears whether the server has taken the address.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData(",\"emailAddress\":\"IDA@example.org\"", true)]
    [InlineData(",\"emailAddress\":\"older@example.org\"", false)]
    public void The_next_start_learns_whether_an_address_was_linked(string told, bool isLinked)
    {
        LogIn("");
        BAASManager.Instance.LinkEmailAccount(Address, Password, static () => { }, static _ => { });
        // The password is put by but does not count until the server confirms the address.
        Assert.False(BAASManager.HasStoredCredentials);
        RestartProcess();
        LogIn(told);
        Assert.Equal(isLinked, BAASManager.HasStoredCredentials);
        Assert.Equal(isLinked ? Password : null, BAASManager.GetStoredCredentials()?["pw"]);
    }

    [Fact]
    public void A_promised_password_outlives_a_locked_keyring()
    {
        LogIn("");
        var keyring = new PlayedKeyring();
        Host.Keyring = keyring;
        BAASManager.Instance.LinkEmailAccount(Address, Password, static () => { }, static _ => { });
        // The same keyring is handed to the game again after the restart, now locked but with its
        // secrets still inside.
        RestartProcess();
        (Host.Keyring, keyring.IsLocked) = (keyring, true);
        LogIn($",\"emailAddress\":\"{Address}\"");
        // The server has confirmed the address, but the password cannot be read. The promise must
        // be kept for later, or the second login below would find nothing.
        Assert.False(BAASManager.HasStoredCredentials);

        keyring.IsLocked = false;
        ErrorWindow.Reconnect(null, static _ => { });
        Welcome($",\"emailAddress\":\"{Address}\"");
        Assert.Equal(Password, BAASManager.GetStoredCredentials()?["pw"]);
    }

    [Fact]
    public void A_name_is_what_the_server_makes_of_it_unless_it_is_locked()
    {
        LogIn("");
        List<string> names = [];
        BAASManager.Instance.ChangeDisplayName(" Ida ", names.Add, static _ => { });
        server.Tell("""{"playerName":"Ida"}""");
        Step();
        BAASManager.OverrideProfileData = true;
        BAASManager.Instance.ChangeDisplayName("Bo", names.Add, static _ => { });
        Assert.Equal(["Ida", "Bo"], names);
        // With the override set, Bo is handed back at once and the server is not asked.
        Assert.False(server.AwaitsAnswer);
    }

    void LogIn(string members)
    {
        // Questions still open at the previous server are never answered, as if the game had ended
        // first.
        server = new PlayedServer { AsksForData = true };
        GameScenes.Connect(server).Init(null, static () => { });
        Welcome(members);
    }

    void Welcome(string members)
    {
        // The members go straight behind the profile id, so they must be empty or begin with a
        // comma.
        server.Tell($$"""{"profileId":"p1"{{members}}}""");
        Step();
        while (server.AwaitsAnswer)
        {
            server.Refuse(Reason.Failed);
            Step();
        }
    }

    sealed class PlayedKeyring : Keyring
    {
        readonly Dictionary<string, string> secrets = [];

        public bool IsLocked { get; set; }

        /// <summary>
        /// Does not overwrite: a name already in use keeps its first secret and gives false until
        /// it is forgotten.
        /// </summary>
        public override bool TryKeep(string name, string secret) => secrets.TryAdd(name, secret);
        public override void Forget(string name) => secrets.Remove(name);

        public override bool TryFind(string name, out string? secret)
        {
            // False means locked. A secret that is merely missing gives true with null, so the two
            // can be told apart.
            secret = IsLocked ? null : secrets.GetValueOrDefault(name);
            return !IsLocked;
        }
    }
}
