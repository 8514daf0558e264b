namespace Brinewake.Server.Boards;

/// <summary>Enters the winners of championships among the champions, whether they come back for their prizes or not. There is one.</summary>
public interface IHallOfFame : IGrainWithStringKey
{
    const string Name = "all";

    /// <summary>Enters those of all periods that have closed since somebody last asked.</summary>
    Task TakeWinners();
}
