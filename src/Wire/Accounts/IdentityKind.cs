namespace Brinewake.Wire;

/// <summary>What a player can sign in with. The names are stored.</summary>
public enum IdentityKind
{
    Anonymous,
    Email,
    Apple,
    Google,
    Facebook,
    GameCenter,
    External,
}
