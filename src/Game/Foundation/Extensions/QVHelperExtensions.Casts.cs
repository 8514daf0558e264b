/// <summary>What the game itself converts and asks beside the conversions of records.</summary>
public static partial class QVHelperExtensions
{
    extension(QVHelper)
    {
        public static Difficulty SafeDifficultyCast(object? value) => value switch
        {
            int or long => (Difficulty)QVHelper.SafeIntCast(value),
            string text => text.ToLowerInvariant() switch
            {
                "easy" => Difficulty.Easy,
                "normal" => Difficulty.Medium,
                "hard" => Difficulty.Hard,
                _ => Difficulty.None,
            },
            _ => Difficulty.None,
        };
    }
}
