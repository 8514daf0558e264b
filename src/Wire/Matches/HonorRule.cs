namespace Brinewake.Wire;

/// <summary>From so many matches on a player is judged by how many of a hundred he has ended properly. The server may set it otherwise.</summary>
public sealed record HonorRule(int JudgedFrom = 100, double MostHonorable = 97, double Honorable = 92, double Dishonorable = 80)
{
    public HonorState Judge(long ended, long all) => all < JudgedFrom ? HonorState.Undefined : Judge(100.0 * ended / all);

    /// <param name="share">Of a hundred matches, however many there have been.</param>
    public HonorState Judge(double share) => share >= MostHonorable ? HonorState.MostHonorable
        : share >= Honorable ? HonorState.Honorable
        : share >= Dishonorable ? HonorState.Dishonorable
        : HonorState.MostDishonorable;
}
