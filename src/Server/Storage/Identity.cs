namespace Brinewake.Server.Storage;

/// <summary>Whose profile somebody enters who proves to be this.</summary>
public sealed class Identity
{
    public required string Kind { get; init; }

    /// <summary>The hash of an anonymous id; an address or a platform's id as it is.</summary>
    public required string Key { get; init; }
    public required string Player { get; init; }

    /// <summary>The slow hash of what an e-mail address has to show.</summary>
    public string? Password { get; init; }

    /// <summary>The hash of what a link shows by which the owner of an address takes it off again. None once he has proved that it is his.</summary>
    public string? Removal { get; init; }

    /// <summary>Whether it still opens the same profile to the same proof.</summary>
    public bool IsSame(Identity other) => (Kind, Key, Player, Password) == (other.Kind, other.Key, other.Player, other.Password);

    public Identity Of(string player) => new() { Kind = Kind, Key = Key, Player = player, Password = Password, Removal = Removal };
}
