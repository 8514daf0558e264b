using System.Diagnostics;
using System.Globalization;
using Brinewake.Engine;
using Brinewake.Engine.Desktop;
using Quarvel.Corvane.Interface;

namespace Brinewake;

/// <summary>Saves what the window shows after a second in the menu and ends the program, so that a build can see whether it starts.</summary>
sealed class FirstPicture : Component
{
    const double Delay = 1;
    required public DesktopHost Window { get; init; }
    required public string Path { get; init; }

    public static void Save(DesktopHost window, string path)
    {
        var holder = new SceneObject(nameof(FirstPicture));
        holder.KeepAcrossScenes();
        holder.Add(new FirstPicture { Window = window, Path = path });
    }

    protected override void Started() => Run(Watch());

    /// <summary>A frame has been shown when it ends.</summary>
    IEnumerator<Wait> Watch()
    {
        yield return Wait.EndOfFrame;
        TellTimeOf("first picture");
        if (!IsMenuThere())
        {
            yield return Wait.Until(IsMenuThere);
            yield return Wait.EndOfFrame;
        }
        TellTimeOf("menu");
        yield return Wait.Seconds(Delay);
        // Before the picture is taken, which needs memory of its own.
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"memory {Environment.WorkingSet >> 20} MB"));
        Window.Capture(Save);
    }

    static bool IsMenuThere() => StartInterfaceManager.Instance is not null && Panel.CurrentPanel is not null;

    void TellTimeOf(string what)
    {
        using var process = Process.GetCurrentProcess();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what} after {(Window.Clock.Now - process.StartTime).TotalSeconds:0.00} s"));
    }

    void Save(Bitmap bitmap)
    {
        File.WriteAllBytes(Path, bitmap.ToPng());
        Window.Quit();
    }
}
