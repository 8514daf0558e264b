namespace Brinewake.Engine.Tests;

public sealed class SecretsTests : SceneTest
{
    string FilePath => Path.Combine(DataFolder, "secrets-not-encrypted.json");

    [Fact]
    public void Without_a_keyring_they_are_in_a_file_for_this_user_alone()
    {
        Assert.Null(Host.Secrets.Get("password"));
        Host.Secrets.Set("password", "Trafalgar ü\n");
        Host.Secrets.Set("other", "x");
        RestartProcess();
        Assert.Equal("Trafalgar ü\n", Host.Secrets.Get("password"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
        Host.Secrets.Set("password", null);
        Host.Secrets.Set("other", null);
        Assert.Null(Host.Secrets.Get("password"));
        Assert.False(File.Exists(FilePath));
    }

    /// <summary>Each question to a locked keyring can hold up the game until the player has answered it.</summary>
    [Fact]
    public void A_locked_keyring_is_asked_again_when_the_player_wants_it()
    {
        var keyring = new LockedKeyring();
        Host.Keyring = keyring;
        Assert.False(Host.Secrets.TryGet("password", out _));
        keyring.IsOpen = true;
        Assert.False(Host.Secrets.TryGet("password", out _));
        Host.Secrets.AskAgain();
        Assert.Equal("Trafalgar", Host.Secrets.Get("password"));
        Host.Secrets.AskAgain();
        Assert.True(Host.Secrets.TryGet("password", out _));
        Assert.Equal(2, keyring.Questions);
    }

    [Fact]
    public void A_damaged_file_is_set_aside()
    {
        File.WriteAllText(FilePath, """{"password":"Traf""");
        Assert.Null(Host.Secrets.Get("password"));
        Assert.Single(Directory.GetFiles(DataFolder, "*.damaged-*"));
    }

    sealed class LockedKeyring : Keyring
    {
        public bool IsOpen { get; set; }
        public int Questions { get; private set; }

        public override bool TryFind(string name, out string? secret)
        {
            Questions++;
            secret = IsOpen ? "Trafalgar" : null;
            return IsOpen;
        }
    }
}
