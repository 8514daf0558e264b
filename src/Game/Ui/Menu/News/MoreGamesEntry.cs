namespace Quarvel.Corvane.Interface;

/// <summary>One of the other games; a tap opens its page in the store.</summary>
public sealed class MoreGamesEntry : Component
{
    const string Referrer = "&referrer=utm_source%3Dbrinewake%26utm_medium%3Dcross_promo%26utm_campaign%3Dnews";
    readonly MoreGamesData game;

    MoreGamesEntry(SceneObject holder, MoreGamesData game)
    {
        this.game = game;
        holder.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        holder.Add(new Column { Padding = new(12), Spacing = Look.Gap });
        Kit.Picture(holder, Load(game.Banner), height: 110, name: "Banner");
        var row = Kit.Row(holder);
        Kit.Picture(row, Load(game.Icon), 48, 48, name: "Icon");
        var texts = Kit.Column(row, "Texts", 2).Sized(0, share: 1);
        Kit.Subtitle(texts, text: Markup.Escape(game.GameName), name: "Title");
        Kit.Note(texts, text: Markup.Escape(game.GameGenre), name: "Genre");
        Kit.Sign(row, Icon.Next);
        holder.Add(new Button()).Clicked += OnButtonOpenUrl;
    }

    public static void Make(SceneObject list, MoreGamesData game)
    {
        var holder = Kit.Box(list, game.GameName);
        holder.Add(new MoreGamesEntry(holder, game));
    }

    public string GetUrl() => Constants.StorePageURL + Uri.EscapeDataString(game.GoogleId) + Referrer;

    void OnButtonOpenUrl()
    {
        Tracker.Instance.OnMoreGamesAppUrlOpen(game.GameName);
        WebPage.Open(GetUrl());
    }

    static Image? Load(string name) => Host.Current.Assets.Load<Image>(name);
}
