namespace Brinewake.Server.Players;

/// <summary>A device that opens the profile by a secret of its own: an anonymous id, by its key in the table.</summary>
/// <param name="Through">The kind of identity by which it first came in, and with which it goes again; none for one that stays for itself.</param>
public sealed record KnownDevice(string Key, string? Through = null);
