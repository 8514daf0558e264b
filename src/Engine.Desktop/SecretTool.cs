using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// The keyring of a Linux desktop, by way of the program secret-tool. Secrets go through pipes, since everybody can read arguments.
/// </summary>
sealed class SecretTool : Keyring
{
    /// <summary>Long enough for the player to type the password that opens the keyring.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);
    static readonly UTF8Encoding encoding = new(encoderShouldEmitUTF8Identifier: false);

    public override bool TryKeep(string name, string secret) => Run(["store", $"--label=Brinewake: {name}"], name, secret) is not null;

    /// <summary>The program says as little of a keyring that the player has left locked as of one without the text. Its list has both.</summary>
    public override bool TryFind(string name, out string? secret) =>
        (secret = Run(["lookup"], name)) is not null || Run(["search", "--all"], name) is "";

    public override void Forget(string name) => Run(["clear"], name);

    /// <summary>What the program answers; none when it is missing, refuses or does not come to an end.</summary>
    static string? Run(string[] order, string name, string input = "")
    {
        var start = new ProcessStartInfo("secret-tool", [.. order, "application", "brinewake", "name", name])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            StandardInputEncoding = encoding,
            StandardOutputEncoding = encoding,
        };
        try
        {
            using var program = Process.Start(start)!;
            var complaint = program.StandardError.ReadToEndAsync();
            var answer = program.StandardOutput.ReadToEndAsync();
            program.StandardInput.Write(input);
            program.StandardInput.Close();
            if (!program.WaitForExit(patience))
            {
                program.Kill();
                return null;
            }
            if (program.ExitCode == 0)
                return answer.Result;
            if (complaint.Result is { Length: > 0 } words)
                Host.Current.Log.WarnOnce($"The keyring refused: {words.Trim()}");
        }
        catch (Exception exception) when (exception is Win32Exception or IOException)
        {
            Host.Current.Log.InfoOnce("There is no keyring: secret-tool is not installed.");
        }
        return null;
    }
}
