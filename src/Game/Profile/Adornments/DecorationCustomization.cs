/*
 * Joins the player's four collections and the present offer into a new list, where a thing that is
 * both owned and offered stands once, as the owned object.
 */
namespace Quarvel.Corvane;

/// <summary>What a player can choose from: all that is his, and then what is offered now.</summary>
public static class DecorationCustomization
{
    public static List<IDecoration> GetList()
    {
        var profile = Profile.Instance;
        List<IDecoration> list = [.. profile.Frames, .. profile.OuterFrames, .. profile.NamePlates, .. profile.Emblems];
        foreach (var offer in DecorationOffer.Offered)
        {
            // Kind and number must both match, since a frame and a name plate may both have number
            // 2.
            if (list.Find(item => item.Type == offer.Type && item.Id == offer.Id) is { } owned)
                (owned.IsSeasonItem, owned.IsRotating) = (offer.IsSeasonItem, offer.IsRotating);
            else if (offer is { IsPurchasable: true, Data: not null })
                list.Add(offer);
        }
        if (Profile.IsDeveloper)
            list.Add(new Emblem(Emblem.MakersId, DurableOwnType.Undefined));
        return list;
    }
}
