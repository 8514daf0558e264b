namespace Quarvel.Corvane.Interface;

public enum PasswordWindowType
{
    /// <summary>The player enters a password that he has set before.</summary>
    Password,

    /// <summary>He chooses a new one, and enters it twice.</summary>
    PasswordCreation,
}
