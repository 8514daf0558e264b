using System.Numerics;

namespace Brinewake.Gallery.Halls;

/// <summary>Every emoji with the name that travels, as large as in the menu of a chat and as small as between words.</summary>
sealed class EmojiPage : Component
{
    protected override void Created()
    {
        var wall = Kit.Box(Owner, "Wall");
        wall.Element!.Fill(12, 12, 12, 12);
        wall.Add(new GridLayout { CellSize = new Vector2(78, 82), Spacing = new Vector2(1, 3), Fills = true });
        foreach (var name in PredefinedChatMessages.Emojis.Concat(PredefinedChatMessages.AnimatedEmojis))
        {
            var cell = Kit.Column(wall, name, 2);
            var row = Kit.Row(cell, spacing: 2);
            foreach (var size in new[] { 42, 24 })
                EmojiMotion.Show(Kit.Picture(row, null, size, size), name, size);
            var text = Kit.Note(cell, text: name.Replace("Emoji ", "", StringComparison.Ordinal));
            text.Style = text.Style with { Size = 11 };
        }
    }
}
