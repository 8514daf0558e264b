namespace Brinewake.Wire;

/// <summary>
/// Asks at the start for what holds for all players, and tells what the player's rows in the leaderboards say of him: for quick matches,
/// for those against the computer, and for rated ones.
/// </summary>
public sealed record GetGeneralParameters(
    string Platform, int AssetVersion, string GameVersion, Record LbDataQm, Record LbDataSp, Record LbDataBr) : ICall<GetGeneralParameters.Answer>
{
    public static string Name => "v_2_1_0/GetGeneralParameters";

    public sealed record Answer(
        Record GlobalProperties, Dictionary<string, string> Identities, Dictionary<string, Balance> Currency, Record? OfferedDecoration);
}
