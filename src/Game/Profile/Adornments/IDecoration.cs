namespace Quarvel.Corvane;

/// <summary>Something that a player wears on his plate, of whichever kind. Number 0 stands for none.</summary>
public interface IDecoration : IPurchasableCustomization
{
    DurableOwnType OwnType { get; }

    /// <summary>What the catalogue knows of it; nothing when it came after this program.</summary>
    DecorationData? Data { get; }
    bool IsPurchasable { get; }
    string LocalizedTitle { get; }
    bool IsOwned { get; }
    bool IsNullInstance { get; }

    /// <summary>Not looked at yet.</summary>
    bool IsNew { get; }

    /// <summary>Whether the present offer has it only for a while, or only in this season. Never stored.</summary>
    bool IsRotating { get; set; }
    bool IsSeasonItem { get; set; }

    /// <summary>Gives it to the player, who has got it in this way.</summary>
    void Claim(DurableOwnType ownType);

    /// <summary>Gives it to the player as a reward, and tells him.</summary>
    void Award();

    /// <summary>The player has looked at it, which is stored.</summary>
    void MarkSeen();

    /// <summary>Puts it onto the player's plate.</summary>
    void Apply();

    /// <summary>Shows it in a picture, which hides itself when there is nothing to show.</summary>
    void LoadOnImageTarget(Picture image);
}
