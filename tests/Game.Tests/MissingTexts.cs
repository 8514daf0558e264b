using Xunit.v3;

[assembly: AssemblyFixture(typeof(Quarvel.Corvane.Tests.MissingTexts))]

namespace Quarvel.Corvane.Tests;

/// <summary>Names the terms that were looked up in this run and that no table has.</summary>
public sealed class MissingTexts : IDisposable
{
    /// <summary>The table of the terms that tests invent.</summary>
    const string MadeUp = ": Test/";

    public void Dispose()
    {
        foreach (var line in SceneTest.Notes.Where(static line => line.StartsWith("Missing text", StringComparison.Ordinal) && !line.Contains(MadeUp, StringComparison.Ordinal)))
            TestContext.Current.SendDiagnosticMessage(line);
    }
}
