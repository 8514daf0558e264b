using System.Globalization;

namespace Brinewake.Server.Tests;

/// <summary>How often a trial kills: KILLS=300 before the test makes it a long one.</summary>
static class Kills
{
    public static int Or(int few) => Environment.GetEnvironmentVariable("KILLS") is { } many ? int.Parse(many, CultureInfo.InvariantCulture) : few;
}
