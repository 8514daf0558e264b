using System.Globalization;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Finds the size of a window that changes its sides. One that became smaller to stand upright is as large as before when it lies again, also
/// when the program has ended in between.
/// </summary>
sealed class WindowTurning
{
    ((int Width, int Height) From, (int Width, int Height) To) last;

    public (int Width, int Height) Turn((int Width, int Height) size, (int Width, int Height) screen)
    {
        last = (size, last.To == size ? last.From : WindowPlace.Limit((size.Height, size.Width), screen));
        return last.To;
    }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{last.From.Width} {last.From.Height} {last.To.Width} {last.To.Height}");

    public void Remember(string stored)
    {
        if (WindowPlace.ReadNumbers(stored, 4) is [var fromWidth, var fromHeight, var toWidth, var toHeight])
            last = ((fromWidth, fromHeight), (toWidth, toHeight));
    }
}
