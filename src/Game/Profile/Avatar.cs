using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A player's portrait: a built-in picture, that of an outside account, or one of his own.</summary>
public sealed partial class Avatar
{
    public Avatar(AvatarType type = AvatarType.Default, string? url = null, int internalId = 0) =>
        (AvatarType, ImageUrl, InternalId) = (type, url, internalId);

    public Avatar(Record dict) => FromDictionary(dict);

    public AvatarType AvatarType { get; private set; }

    /// <summary>The slot of a portrait of the player's own, from 1.</summary>
    public int InternalId { get; private set; }
    public string? ImageUrl { get; private set; }
    public bool IsFetched => IsCustom(AvatarType);

    /// <summary>Whether the picture must be fetched.</summary>
    public static bool IsCustom(AvatarType avatarType) => PortraitContent.IsFetched(avatarType);

    public void FromDictionary(Record dict) => StoredFields.Read(RecordReader.Strict(dict), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);

    void Visit(StoredFields fields)
    {
        if (fields.IsReading && !fields.IsStored("t"))
            Host.Current.Log.Warning("No Avatar Type found!");
        AvatarType = fields.Choice("t", AvatarType);
        InternalId = fields.RareNumber("id", InternalId);
        ImageUrl = fields.RareText("url", ImageUrl);
    }

    /// <summary>Makes it the player's own. Others find a fetched one through his account, too.</summary>
    public void Wear()
    {
        Profile.SetActiveAvatar(this);
        Profile.RaiseEvent_AvatarChanged(this);
        PlayerPrefsWrapper.Save();
        if (ImageUrl is { Length: > 0 } address && address != BAASManager.Instance.Account.PictureURL)
            BAASManager.Instance.ChangeUserPictureURL(
                address, static _ => { },
                static error => Host.Current.Log.Info(BackendErrors.ReasonOf(error).ToString(CultureInfo.InvariantCulture)));
    }

    /// <summary>Under which a fetched picture is kept; none for built-in ones.</summary>
    public string? GetShortCode() => AvatarType switch
    {
        AvatarType.CustomPortrait => string.Create(CultureInfo.InvariantCulture, $"custom_{InternalId}_{ImageUrl}"),
        AvatarType.External => "avatarExtern_" + ImageUrl,
        _ => null,
    };

    public static Image? GetAvatar(AvatarType type) => Host.Current.Assets.Load<Image>(PortraitContent.KeyOf(type));

    /// <summary>Hands over the portrait's picture, at once or when it has come.</summary>
    public void SetAvatar(Action<Image?> callback)
    {
        if (!IsFetched)
            callback(GetAvatar(AvatarType));
        else if (string.IsNullOrEmpty(ImageUrl))
            callback(Host.Current.Assets.Load<Image>(PortraitContent.Unknown));
        else
        {
            var isOwn = ImageUrl == Profile.Instance.ActiveAvatar?.ImageUrl || ImageUrl == CustomPortraits.AddressOf(InternalId);
            ResourcesManager.SetSprite(
                GetShortCode()!, ImageUrl, image => callback(image ?? Host.Current.Assets.Load<Image>(PortraitContent.Unknown)), isOwn);
        }
    }
}
