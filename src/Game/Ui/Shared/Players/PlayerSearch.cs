using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// A line that finds players by a part of their names. While the player types, a list can already show who of those in it are meant.
/// </summary>
public sealed class PlayerSearch : Component
{
    const int LeastLetters = 3;

    /// <summary>The server answers each player once in so many seconds.</summary>
    const float SecondsBetween = 3;
    readonly TextField inputFieldSearch;
    readonly SmallSquareButton buttonSearch;
    readonly SceneObject progressIndicator;

    /// <summary>What the player wants to search for as soon as he may again.</summary>
    string? next;

    PlayerSearch(SceneObject row)
    {
        inputFieldSearch = Kit.TextField(row, limit: UserName.Longest, placeholder: "Windows/Search", name: "Search").Sized(0, Look.ButtonHeight, 1);
        buttonSearch = Kit.SquareButton(row, Icon.Search, Search, "Find").Explained("Players/Search among all players");
        progressIndicator = Kit.Spinner(row, Look.ButtonHeight).Sized(Look.ButtonHeight);
        progressIndicator.Active = false;
        inputFieldSearch.Changed += text => Typed?.Invoke(text.Trim());
        inputFieldSearch.Submitted += _ => Search();
        inputFieldSearch.LookChanged += () =>
        {
            if (inputFieldSearch.HasFocus)
                Selected?.Invoke();
        };
    }

    /// <summary>Raised with what stands in the line.</summary>
    public event Action<string>? Typed;

    /// <summary>The player begins to type there.</summary>
    public event Action? Selected;

    public string Text { get => inputFieldSearch.Text; set => inputFieldSearch.Text = value; }

    /// <summary>Asks the server for players with such a part in their names.</summary>
    public required Action<string, Action<List<Record>>, Action<ErrorDetails>> Operation { get; init; }
    public required Action<List<Record>> Found { get; init; }

    public static PlayerSearch Make(
        SceneObject parent, Action<string, Action<List<Record>>, Action<ErrorDetails>> operation, Action<List<Record>> found)
    {
        var row = Kit.Row(parent, "Search", Look.ButtonHeight);
        return row.Add(new PlayerSearch(row) { Operation = operation, Found = found });
    }

    /// <summary>Whether the text is a part of his name, whatever the case.</summary>
    public static bool IsMeant(HumanPlayerData player, string text) =>
        Localization.Current.Culture.CompareInfo.IndexOf(player.Name ?? "", text, CompareOptions.IgnoreCase) >= 0;

    /// <summary>An answer for which nobody waits any more is dropped.</summary>
    void Search()
    {
        var text = Text.Trim();
        if (text.Length < LeastLetters)
        {
            ErrorWindow.ShowWindow(Texts.Of("System/Search text must be at least 3 characters long"));
            return;
        }
        if (!buttonSearch.IsInteractable)
        {
            next = text;
            return;
        }
        next = null;
        Wait(isWaiting: true);
        Operation(text, this.WhileAlive<List<Record>>(players =>
        {
            Wait(isWaiting: false);
            buttonSearch.IsInteractable = false;
            After(SecondsBetween, Unlock);
            // Nobody can type meanwhile: with another text the line already serves somebody else.
            if (Text.Trim() == text)
                Found(players);
        }), this.WhileAlive<ErrorDetails>(error =>
        {
            Wait(isWaiting: false);
            ErrorWindow.ShowWindow(error, null);
        }));
    }

    void Unlock()
    {
        buttonSearch.IsInteractable = true;
        if (next == Text.Trim())
            Search();
    }

    void Wait(bool isWaiting)
    {
        buttonSearch.IsInteractable = inputFieldSearch.IsInteractable = !isWaiting;
        (buttonSearch.Owner.Active, progressIndicator.Active) = (!isWaiting, isWaiting);
    }
}
