namespace Brinewake.Wire;

/// <summary>What a purchase or an award is answered.</summary>
public interface IReceipt
{
    /// <summary>Why the server does not sell; none when it does.</summary>
    string? Error => null;

    /// <summary>Whether something was due.</summary>
    bool IsDue => true;
}
