using Brinewake.Server.Scripts;
using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Options;

namespace Brinewake.Server.Accounts;

/// <summary>Keeps passwords as salted hashes that take long to compute, so that a stolen database opens nothing.</summary>
sealed class Passwords
{
    const int Shortest = 6;
    const int Longest = 100;
    static readonly object nobody = new();

    readonly PasswordHasher<object> hasher = new(Options.Create(new PasswordHasherOptions { IterationCount = 210_000 }));

    /// <summary>Hashing leaves the thread on which a grain runs, since many others wait for that.</summary>
    public Task<string> Hash(string? password) => password is { Length: >= Shortest and <= Longest }
        ? Task.Run(() => hasher.HashPassword(nobody, password))
        : throw new Refusal(StatusCodes.Status400BadRequest, Reason.DamagedRequest, $"A password has {Shortest} to {Longest} letters.");

    public Task<bool> IsRight(string hash, string? password) => password is { Length: <= Longest }
        ? Task.Run(() => hasher.VerifyHashedPassword(nobody, hash, password) != PasswordVerificationResult.Failed)
        : Task.FromResult(false);
}
