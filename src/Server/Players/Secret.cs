using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Brinewake.Server.Players;

/// <summary>Long random texts that open something. They need no slow hash, unlike passwords, since nobody can guess them.</summary>
static class Secret
{
    const int Length = 32;

    public static string New() => Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(Length));
    public static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
