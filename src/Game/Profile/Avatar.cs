using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A player's portrait: a built-in picture, that of an outside account, or one of his own.</summary>
public sealed partial class Avatar
{
    internal const string PicturePath = "Textures/Avatars/";

    public Avatar(AvatarType type = AvatarType.Default, string? url = null, int internalId = 0) => (AvatarType, ImageUrl, InternalId) = (type, url, internalId);

    public Avatar(Record dict) => FromDictionary(dict);

    public AvatarType AvatarType { get; private set; }

    /// <summary>The slot of a portrait of the player's own, from 1.</summary>
    public int InternalId { get; private set; }
    public string? ImageUrl { get; private set; }
    public bool IsFetched => IsCustom(AvatarType);

    /// <summary>Whether the picture must be fetched.</summary>
    public static bool IsCustom(AvatarType avatarType) => avatarType is AvatarType.External or AvatarType.CustomPortrait;

    public void FromDictionary(Record dict)
    {
        if (dict.TryGetValue("t", out var type))
            AvatarType = (AvatarType)QVHelper.SafeIntCast(type);
        else
            Host.Current.Log.Warning("No Avatar Type found!");
        dict.Read("id", value => InternalId = QVHelper.SafeIntCast(value));
        dict.Read("url", value => ImageUrl = QVHelper.SafeStringCast(value));
    }

    public Record ToDictionary()
    {
        var record = new Record { ["t"] = (long)AvatarType };
        record.AddIfNotZero("id", InternalId);
        if (!string.IsNullOrEmpty(ImageUrl))
            record["url"] = ImageUrl;
        return record;
    }

    /// <summary>Under which a fetched picture is kept; none for built-in ones.</summary>
    public string? GetShortCode() => AvatarType switch
    {
        AvatarType.CustomPortrait => string.Create(CultureInfo.InvariantCulture, $"custom_{InternalId}_{ImageUrl}"),
        AvatarType.External => "avatarExtern_" + ImageUrl,
        _ => null,
    };

    public static Image? GetAvatar(AvatarType type) => Host.Current.Assets.Load<Image>(PicturePath + ResourceName(type));

    /// <summary>Hands over the portrait's picture, at once or when it has come.</summary>
    public void SetAvatar(Action<Image?> callback)
    {
        if (!IsFetched)
            callback(GetAvatar(AvatarType));
        else if (string.IsNullOrEmpty(ImageUrl))
            callback(Host.Current.Assets.Load<Image>(PicturePath + "Unknown"));
        else
            WebRequest.GetImage(ImageUrl, image => callback(image ?? Host.Current.Assets.Load<Image>(PicturePath + "Unknown")));
    }

    internal static string ResourceName(AvatarType type)
    {
        var number = (int)type;
        return type switch
        {
            AvatarType.Avatar2 => "Avatar2",
            >= AvatarType.PortraitPerson_1 and <= AvatarType.PortraitPerson_64 => $"port_paint_{Text(number - 4)}",
            > AvatarType.PortraitPerson_64 and <= AvatarType.PortraitPerson_72 => $"port_hero_{Text(number - 68)}",
            >= AvatarType.PortraitWoman_1 and <= AvatarType.PortraitWoman_25 => $"port_paint_woman_{Text(number - 99)}",
            > AvatarType.PortraitWoman_25 and <= AvatarType.PortraitWoman_34 => $"port_heroine_{Text(number - 124)}",
            >= AvatarType.CountryVIP_China and <= AvatarType.CountryVIP_Arab => countryNames[number - 200],
            AvatarType.PortraitAIDefault => "portAI",
            >= AvatarType.PortraitComic_1 and <= AvatarType.PortraitComic_2 => $"port_comic_{Text(number - 399)}",
            >= AvatarType.PortraitAnimal_1 and <= AvatarType.PortraitAnimal_5 => animalNames[number - 500],
            >= AvatarType.PortraitMidjourney_1 and <= AvatarType.PortraitMidjourney_7 => $"port_Female_Admiral_{Text(number - 599)}",
            AvatarType.PortraitMidjourney_8 => "port_Drunken_Admiral",
            AvatarType.PortraitMidjourney_9 => "port_Metal_Admiral",
            >= AvatarType.CountryFrance_1 and <= AvatarType.CountryIran_3 when Enum.IsDefined(type) => type.ToString(),
            _ => "Avatar3",
        };

        static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
    }

    static readonly string[] countryNames =
    [
        "china", "deutsch", "frankreich", "indien", "indonesien", "japan", "korea", "polen", "portugal", "russland", "spanien", "tuerkei", "vietnam",
        "italien", "arabisch",
    ];

    static readonly string[] animalNames = ["port_animals_1", "port_Cat_Admiral", "port_Dog_Admiral", "port_Elephant_Admiral", "port_Shark_Admiral"];
}
