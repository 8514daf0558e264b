namespace Brinewake.Engine;

/// <summary>Where the player's system keeps passwords, encrypted. This one stands for a system that has none.</summary>
public class Keyring
{
    /// <summary>Keeps a text; false when the system does not want to.</summary>
    public virtual bool TryKeep(string name, string secret) => false;

    public virtual string? Find(string name) => null;

    public virtual void Forget(string name) { }
}
