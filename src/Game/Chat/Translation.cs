namespace Quarvel.Corvane.Chat;

/// <summary>What somebody has said, in his own words or in the player's language. The service is asked once.</summary>
public sealed class Translation(string source)
{
    string? translated;

    public event Action? Changed;

    public bool IsShown { get; private set; }
    public bool IsUnderWay { get; private set; }

    /// <summary>Markup while the translation is shown, and otherwise what was typed.</summary>
    public string Text => IsShown ? translated! : source;

    public void Toggle()
    {
        if (IsUnderWay)
            return;
        if (translated is not null)
            Show(!IsShown);
        else
        {
            IsUnderWay = true;
            Changed?.Invoke();
            Translator.Translate(source, answer =>
            {
                (translated, IsUnderWay) = (answer, false);
                Show(true);
            });
        }
    }

    /// <summary>Keeps the words with what the player wants to read. While the service is asked they are dim.</summary>
    public void Follow(Label words)
    {
        var tint = words.Tint;
        Draw();
        Changed += Draw;

        void Draw()
        {
            if (words.IsDestroyed)
                Changed -= Draw;
            else
                (words.IsRich, words.Text, words.Tint) = (IsShown, Text, IsUnderWay ? tint.WithAlpha(tint.A * 0.5f) : tint);
        }
    }

    void Show(bool isShown)
    {
        IsShown = isShown;
        Changed?.Invoke();
    }
}
