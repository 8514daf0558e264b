namespace Quarvel.Corvane;

/// <summary>How others call the player.</summary>
public abstract partial class BAASManager
{
    public virtual void ChangeDisplayName(string newDisplayName, Action<string> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Takes one of the other names when the first one is no longer free.</summary>
    public virtual void ChangeUniqueDisplayName(
        string newDisplayName, IReadOnlyList<string>? alternativeNames, bool forceRename, Action<string> onSuccess,
        Action<ErrorDetails> onError) => Refuse(onError);
}
