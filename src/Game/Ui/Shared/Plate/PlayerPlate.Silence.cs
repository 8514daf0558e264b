namespace Quarvel.Corvane.Interface;

public sealed partial class PlayerPlate
{
    (Image? Portrait, Image? Pixelated) hidden;

    /// <summary>Whether the plate must not tell whom it shows.</summary>
    bool IsEncryptedView => IsOpponent && RadioSilenceManager.IsOpponentRadioSilent;

    /// <summary>Shows whom the plate has hidden.</summary>
    public void Reinitialize()
    {
        if (playerData is not null)
            Init(playerData, gameType);
    }

    void RevealOpponent()
    {
        if (IsOpponent)
            Reinitialize();
    }

    /// <summary>The same portrait keeps its tiles, however often the plate is filled.</summary>
    Image? Hide(Image? portrait)
    {
        if (portrait is not null && !ReferenceEquals(portrait, hidden.Portrait))
            hidden = (portrait, RadioSilenceManager.Pixelate(portrait));
        return portrait is null ? null : hidden.Pixelated;
    }
}
