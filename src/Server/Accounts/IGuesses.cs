namespace Brinewake.Server.Accounts;

/// <summary>How many passwords or gift codes may still be tried on one account, or from one address. One for all processes.</summary>
interface IGuesses : IGrainWithStringKey
{
    /// <summary>Takes one, or else is false. To be called before the password is compared: many at once would all pass.</summary>
    Task<bool> Take(int most);

    /// <summary>It was the right one, which costs nothing.</summary>
    Task GiveBack();

    /// <summary>There is a new password, so the old guesses count no more.</summary>
    Task Forget();
}
