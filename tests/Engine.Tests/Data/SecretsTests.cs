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

    [Fact]
    public void A_damaged_file_is_set_aside()
    {
        File.WriteAllText(FilePath, """{"password":"Traf""");
        Assert.Null(Host.Secrets.Get("password"));
        Assert.Single(Directory.GetFiles(DataFolder, "*.damaged-*"));
    }
}
