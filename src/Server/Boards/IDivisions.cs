namespace Brinewake.Server.Boards;

/// <summary>The divisions of a week, by its number.</summary>
public interface IDivisions : IGrainWithStringKey
{
    /// <summary>Gives the number of a division with a place among like ratings. One that is never taken stays empty.</summary>
    Task<int> Join(int rating);
}
