using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>A small number on a red ground that says that something waits. Without anything it hides.</summary>
public sealed class Badge : Component
{
    public const float Height = 26;
    const int Most = 99;
    int count;

    public required Label Text { get; init; }

    public int Count
    {
        get => count;
        set
        {
            count = value;
            Text.Text = value > Most ? $"{Most}+" : value.ToString(CultureInfo.CurrentCulture);
            Owner.Element!.Width = Math.Max(Height, Text.PreferredWidth + 14);
            Owner.Active = value > 0;
        }
    }
}
