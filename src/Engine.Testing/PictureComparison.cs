using Xunit;

namespace Brinewake.Engine.Testing;

/// <summary>
/// Compares a drawn picture with the stored one. On a difference the new picture and a map of the difference are left in
/// artifacts/pictures; with ACCEPT_PICTURES=1 the new one becomes the stored one. Stored pictures are small, since their history stays for
/// ever: the drawn one goes through the same compression before it is held against them.
/// </summary>
static class PictureComparison
{
    const int VisibleStep = 28;
    const double MostDifferent = 0.004;

    public static void Check(string name, Bitmap drawn)
    {
        var root = FindRoot();
        var stored = Path.Combine(root, "tests", "Pictures", $"{name}.jpg");
        Assert.False(drawn.IsPlain(), $"The picture \"{name}\" shows nothing.");
        var compressed = drawn.ToJpeg();
        if (Environment.GetEnvironmentVariable("ACCEPT_PICTURES") == "1")
        {
            Directory.CreateDirectory(Path.GetDirectoryName(stored)!);
            if (!File.Exists(stored) || Difference(stored, compressed, out _) > 0)
                File.WriteAllBytes(stored, compressed);
            return;
        }
        var left = Path.Combine(root, "artifacts", "pictures", $"{name}.png");
        var leftMap = Path.ChangeExtension(left, ".difference.png");
        Directory.CreateDirectory(Path.GetDirectoryName(left)!);
        File.Delete(left);
        File.Delete(leftMap);
        if (!File.Exists(stored))
        {
            File.WriteAllBytes(left, drawn.ToPng());
            Assert.Fail($"There is no stored picture \"{name}\". The new one lies in {left}; ACCEPT_PICTURES=1 stores it.");
        }
        var different = Difference(stored, compressed, out var map);
        if (different <= MostDifferent)
            return;
        File.WriteAllBytes(left, drawn.ToPng());
        File.WriteAllBytes(leftMap, map.ToPng());
        Assert.Fail(FormattableString.Invariant(
            $"The picture \"{name}\" differs in {different:P1} of its pixels. The new one lies in {left}; ACCEPT_PICTURES=1 stores it."));
    }

    /// <summary>Whether all pixels have the same colour.</summary>
    static bool IsPlain(this Bitmap picture) => picture.Pixels[4..].SequenceEqual(picture.Pixels[..^4]);

    /// <summary>The part of the pixels that differ visibly, and a picture of where.</summary>
    static double Difference(string path, byte[] compressed, out Bitmap map)
    {
        var (stored, drawn) = (Bitmap.FromPng(File.ReadAllBytes(path)), Bitmap.FromPng(compressed));
        map = new Bitmap(drawn.Width, drawn.Height);
        if ((stored.Width, stored.Height) != (drawn.Width, drawn.Height))
            return 1;
        var different = 0;
        for (var i = 0; i < drawn.Pixels.Length; i += 4)
        {
            var step = 0;
            for (var channel = 0; channel < 3; channel++)
                step = Math.Max(step, Math.Abs(stored.Pixels[i + channel] - drawn.Pixels[i + channel]));
            if (step > VisibleStep)
                different++;
            (map.Pixels[i], map.Pixels[i + 1], map.Pixels[i + 2], map.Pixels[i + 3]) =
                (step > VisibleStep ? (byte)255 : (byte)step, (byte)(drawn.Pixels[i + 1] / 4), (byte)(drawn.Pixels[i + 2] / 4), 255);
        }
        return different / (double)(drawn.Width * drawn.Height);
    }

    static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            if (File.Exists(Path.Combine(at.FullName, "Brinewake.slnx")))
                return at.FullName;
        }
        throw new DirectoryNotFoundException("The tests do not run inside the repository.");
    }
}
