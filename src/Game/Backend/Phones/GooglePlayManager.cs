namespace Quarvel.Corvane;

public sealed class GooglePlayManager(IPhoneGames phone) : PhoneGamesManager(phone)
{
    public override string LocalizedName => Texts.Of("Social/Google Play");
}
