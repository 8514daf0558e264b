namespace Brinewake.Engine.Desktop.Tests;

public sealed class SecretToolTests : SceneTest
{
    readonly string pathBefore = Environment.GetEnvironmentVariable("PATH")!;
    readonly SecretTool keyring = new();

    /// <summary>
    /// Stands for the real program, which needs a desktop that is logged in: a file for each name, the last argument. While the keyring is
    /// locked, only the list of all names what is there.
    /// </summary>
    const string Stand = """
        #!/bin/sh
        for name; do :; done
        file="$(dirname "$0")/$name.secret"
        case $1 in
          store) cat > "$file" ;;
          lookup) [ ! -e "$(dirname "$0")/locked" ] && cat "$file" 2>/dev/null ;;
          search) [ ! -e "$file" ] || { [ -e "$(dirname "$0")/locked" ] && [ "$2" != --all ]; } || echo "[/1]" ;;
          clear) rm -f "$file" ;;
        esac
        """;

    [Fact]
    public void Secrets_come_back_as_they_were_until_they_are_forgotten()
    {
        if (OperatingSystem.IsWindows())
        {
            Assert.Skip("The keyring is that of a Linux desktop.");
            return;
        }
        var program = Path.Combine(DataFolder, "secret-tool");
        File.WriteAllText(program, Stand);
        File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Environment.SetEnvironmentVariable("PATH", $"{DataFolder}:{pathBefore}");
        Assert.Equal((true, null), Find());
        Assert.True(keyring.TryKeep("password", "Trafalgar ü\n"));
        Assert.Equal((true, "Trafalgar ü\n"), Find());
        var isLocked = Path.Combine(DataFolder, "locked");
        File.WriteAllText(isLocked, "");
        Assert.Equal((false, null), Find());
        File.Delete(isLocked);
        keyring.Forget("password");
        Assert.Equal((true, null), Find());
    }

    [Fact]
    public void Without_the_program_it_keeps_nothing_and_says_so_once()
    {
        Environment.SetEnvironmentVariable("PATH", DataFolder);
        Assert.False(keyring.TryKeep("password", "x"));
        Assert.Equal((false, null), Find());
        Assert.Single(Said);
    }

    (bool IsKnown, string? Secret) Find() => (keyring.TryFind("password", out var secret), secret);

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", pathBefore);
        base.Dispose();
    }
}
