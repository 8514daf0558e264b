namespace Quarvel.Corvane.Interface;

/// <summary>The kinds of what can be said without typing.</summary>
public enum ChatMessageCategory
{
    Greetings = 0,
    Battle = 1,
    Anger = 2,
    Emoji = 3,
    AnimatedEmoji = 4,
}
