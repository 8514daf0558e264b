namespace Brinewake.Wire;

/// <summary>Brings what was found while the server was out of reach, when no match or purchase brings it.</summary>
public sealed record ReportFinds : Finds, ICall<ReportFinds.Answer>
{
    public static string Name => "ReportFinds";

    public sealed record Answer(Dictionary<string, Balance> CurrencyMap);
}
