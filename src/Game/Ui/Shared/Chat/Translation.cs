namespace Quarvel.Corvane.Interface;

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

    void Show(bool isShown)
    {
        IsShown = isShown;
        Changed?.Invoke();
    }
}
