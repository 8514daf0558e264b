using System.Security.Cryptography;

namespace Brinewake.Line;

/// <summary>The secret by which a player without a name is known. Whoever has it owns the profile: keep it where only he reads.</summary>
public static class AnonymousId
{
    const int Length = 32;

    public static string New() => Convert.ToHexString(RandomNumberGenerator.GetBytes(Length));
}
