using System.Diagnostics;
using System.Globalization;

namespace Brinewake.Rival;

/// <summary>Starts rivals who live by their <see cref="Habits"/>, and lets each who has gone come back after a while. They end with this process.</summary>
static class Crowd
{
    static readonly TimeSpan apart = TimeSpan.FromSeconds(1);

    /// <summary>Until the input ends, or somebody presses Ctrl+C.</summary>
    public static void Gather(RivalSettings settings)
    {
        var home = settings.Data ?? Path.Combine(Path.GetTempPath(), "brinewake-crowd");
        for (var number = 0; number < settings.Crowd; number++)
        {
            var name = number.ToString(CultureInfo.InvariantCulture);
            string[] arguments =
            [
                "--data", Path.Combine(home, name), "--seed", name, "--server", settings.Server!,
                number % 2 == 0 ? "--friend-of" : "--near", settings.Near!,
            ];
            new Thread(() => KeepComing(arguments, TimeSpan.FromSeconds(10 + number))) { IsBackground = true, Name = name }.Start();
            Thread.Sleep(apart);
        }
        Console.WriteLine($"{settings.Crowd} are there.");
        while (Console.In.ReadLine() is not null)
        {
        }
    }

    static void KeepComing(string[] arguments, TimeSpan pause)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Brinewake.Rival.dll");
        while (true)
        {
            // Its input ends with this process, and that ends it, too.
            using var rival = Process.Start(new ProcessStartInfo("dotnet", [program, .. arguments]) { RedirectStandardInput = true })!;
            rival.WaitForExit();
            Thread.Sleep(pause);
        }
    }
}
