namespace Brinewake.Engine;

/// <summary>Where the player's system keeps passwords, encrypted. This one stands for a system that has none.</summary>
public class Keyring
{
    /// <summary>Keeps a text; false when the system does not want to.</summary>
    public virtual bool TryKeep(string name, string secret) => false;

    /// <summary>False when it stays locked or fails: then nobody knows whether it holds such a text.</summary>
    public virtual bool TryFind(string name, out string? secret)
    {
        secret = null;
        return true;
    }

    public virtual void Forget(string name) { }
}
