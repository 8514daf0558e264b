/*
 * Makes the lists of portraits from which the player chooses for himself and for the computer.
 * Both draw on the static field builtIn, whose order is the order on offer, so a new portrait has
 * to be entered there to show up in either. The lists and their Avatar objects are made anew at
 * each call, and a caller may change them without touching builtIn.
 */
namespace Quarvel.Corvane;

public sealed partial class Avatar
{
    /// <summary>The portraits that the player may choose, in the order in which they are offered.</summary>
    public static List<Avatar> DefaultList
    {
        get
        {
            var offered = new List<Avatar>();
            var slots = CustomPortraits.CountCustomSlots;
            // With two slots in use and room for more, three are offered. When custom portraits
            // are disabled, those that exist are still listed, but no free one is added.
            if (!QVHelper.AreCustomPortraitsDisabled && slots < CustomPortraits.MAXCustomSlots)
                slots++; // the next one is free to fill
            // Slots are numbered from 1, so the free one, if there is one, has the highest number
            // and stands last before the built-in portraits.
            for (var slot = 1; slot <= slots; slot++)
                offered.Add(new Avatar(AvatarType.CustomPortrait, null, slot));
            offered.AddRange(builtIn.Select(static type => new Avatar(type)));
            return offered;
        }
    }

    /// <summary>The portraits that the player may give to the computer.</summary>
    public static List<Avatar> AIAvatarsSelection
    {
        get
        {
            AvatarType[] first = [AvatarType.PortraitAIDefault, AvatarType.PortraitComic_2, AvatarType.PortraitComic_1];
            // Except takes the preferred ones out of the rest, so the two comic portraits, which
            // builtIn holds as well, are not listed twice.
            return [.. first.Concat(builtIn.Except(first)).Select(static type => new Avatar(type))];
        }
    }

    /// <summary>Men and women take turns, so that everybody finds a face in the first rows.</summary>
    static readonly AvatarType[] builtIn =
    [
        .. Between(AvatarType.PortraitPerson_1, AvatarType.PortraitPerson_34)
            .Zip(Between(AvatarType.PortraitWoman_1, AvatarType.PortraitWoman_34), static (man, woman) => (AvatarType[])[man, woman])
            .SelectMany(static pair => pair),
        .. Between(AvatarType.PortraitPerson_35, AvatarType.PortraitPerson_72),
        AvatarType.CountryVIP_Arab, AvatarType.CountryVIP_China, AvatarType.CountryVIP_France, AvatarType.CountryVIP_Germany,
        AvatarType.CountryVIP_India, AvatarType.CountryVIP_Indonesia, AvatarType.CountryVIP_Italy, AvatarType.CountryVIP_Japan,
        AvatarType.CountryVIP_Korea, AvatarType.CountryVIP_Poland, AvatarType.CountryVIP_Portugal, AvatarType.CountryVIP_Russia,
        AvatarType.CountryVIP_Spain, AvatarType.CountryVIP_Turkey, AvatarType.CountryVIP_Vietnam,
        .. Between(AvatarType.PortraitComic_1, AvatarType.PortraitComic_2),
        .. Between(AvatarType.PortraitAdmiral_1, AvatarType.PortraitAdmiral_9),
        .. Between(AvatarType.PortraitAnimal_1, AvatarType.PortraitAnimal_5),
        .. Between(AvatarType.CountryFrance_1, AvatarType.CountryFrance_14),
        AvatarType.CountryGreek_1,
        .. Between(AvatarType.CountryIndia_1, AvatarType.CountryIndia_2),
        .. Between(AvatarType.CountryJapan_1, AvatarType.CountryJapan_3),
        .. Between(AvatarType.CountryNetherlands_1, AvatarType.CountryNetherlands_14),
        .. Between(AvatarType.CountrySpain_1, AvatarType.CountrySpain_11),
        .. Between(AvatarType.CountryIran_1, AvatarType.CountryIran_3),
        .. Between(AvatarType.CountryLatinAmerica_1, AvatarType.CountryLatinAmerica_14),
    ];

    /// <summary>
    /// Both ends are included: numbers 10 and 12 give a count of 12 - 10 + 1 = 3, and so 10, 11 and
    /// 12. It counts through the numbers of the enum, not its names, so the members from first to
    /// last must be numbered in order and without gaps, or a number without a name gets in. A last
    /// that lies well before first makes the count negative, and Range throws while builtIn is
    /// being filled.
    /// </summary>
    static IEnumerable<AvatarType> Between(AvatarType first, AvatarType last) =>
        Enumerable.Range((int)first, last - first + 1).Select(static number => (AvatarType)number);
}
