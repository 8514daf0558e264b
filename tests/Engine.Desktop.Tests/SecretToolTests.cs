namespace Brinewake.Engine.Desktop.Tests;

public sealed class SecretToolTests : SceneTest
{
    readonly string pathBefore = Environment.GetEnvironmentVariable("PATH")!;
    readonly SecretTool keyring = new();

    /// <summary>Stands for the real program, which needs a desktop that is logged in: a file for each name, the last argument.</summary>
    const string Stand = """
        #!/bin/sh
        for name; do :; done
        file="$(dirname "$0")/$name.secret"
        case $1 in
          store) cat > "$file" ;;
          lookup) cat "$file" 2>/dev/null ;;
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
        Assert.Null(keyring.Find("password"));
        Assert.True(keyring.TryKeep("password", "Trafalgar ü\n"));
        Assert.Equal("Trafalgar ü\n", keyring.Find("password"));
        keyring.Forget("password");
        Assert.Null(keyring.Find("password"));
    }

    [Fact]
    public void Without_the_program_it_keeps_nothing_and_says_so_once()
    {
        Environment.SetEnvironmentVariable("PATH", DataFolder);
        Assert.False(keyring.TryKeep("password", "x"));
        Assert.Null(keyring.Find("password"));
        Assert.Single(Said);
    }

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", pathBefore);
        base.Dispose();
    }
}
