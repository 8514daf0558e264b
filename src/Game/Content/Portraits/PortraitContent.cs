using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>Registers every built-in portrait under its key.</summary>
static class PortraitContent
{
    const string Folder = "Textures/Avatars/";
    public const string Unknown = Folder + nameof(Unknown);

    public static string KeyOf(AvatarType type) => Folder + ResourceName(type);

    /// <summary>Whether the picture is none of ours.</summary>
    public static bool IsFetched(AvatarType type) => type is AvatarType.External or AvatarType.CustomPortrait;

    public static void Register(Assets assets)
    {
        foreach (var name in Enum.GetValues<AvatarType>().Where(static type => !IsFetched(type))
            .Select(ResourceName).Append(nameof(Unknown)).Distinct())
        {
            assets.Register<Image>(Folder + name, () => new DrawnImage(
                PortraitPainter.Field, PortraitPainter.Field, canvas => PortraitPainter.Paint(canvas, new Sitter(name))));
        }
    }

    static string ResourceName(AvatarType type)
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
            >= AvatarType.PortraitAdmiral_1 and <= AvatarType.PortraitAdmiral_7 => $"port_Female_Admiral_{Text(number - 599)}",
            AvatarType.PortraitAdmiral_8 => "port_Drunken_Admiral",
            AvatarType.PortraitAdmiral_9 => "port_Metal_Admiral",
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
