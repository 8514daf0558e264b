namespace Quarvel.Corvane.Tests.Backend;

public sealed class EconomyTests : GameTest
{
    readonly PlayedServer server = new();
    readonly List<string> heard = [];

    public EconomyTests() : base(showsContent: false) { }

    static BAASManager Manager => BAASManager.Instance;

    [Fact]
    public void An_answer_says_what_was_paid_or_why_nothing_was()
    {
        Connect();
        Ask("""{"response":{"consumed":0,"currencyMap":{"FreeBlueprints":{"balance":7}}}}""", Buy, "0", """{"requestedBlueprints":600,"ut":2,"ft":1,"unit":"Cruiser German"}""");
        Assert.Equal(7, FreeBlueprintCurrency.Amount);

        Action<Action<int>, Action<ErrorDetails>> shop = static (onSuccess, onError) => Manager.UnlockDecorationsWithCurrency(
            CurrencyType.Gold, [new Ware("Frame", 300, 7), new Ware("Emblem", 500, 1)], onSuccess, onError);
        Ask("""{"response":{"error":"Too poor","currencyMap":{"Gold":{"balance":7}}}}""", shop, "Not enough currency Gold",
            """{"requestedAmount":800,"decorations":[{"type":"Frame","cost":300,"id":7},{"type":"Emblem","cost":500,"id":1}],"currency":"Gold"}""");
        Assert.Equal(0, GoldCurrency.Amount);

        Action<Action<int>, Action<ErrorDetails>> claim = static (onSuccess, onError) => Manager.ClaimRankPromotionReward(7, onSuccess, onError);
        Ask("""{"response":{"valid":false,"claimedUniBlueprints":0,"claimedRank":7}}""", claim, "0", """{"rank":7}""");
        Assert.Equal(1, UserEventPendingRewards.LatestClaimedLocalRank);
        Ask("""{"response":{"valid":true,"claimedUniBlueprints":25,"claimedRank":7}}""", claim, "25", """{"rank":7}""");
        Assert.Equal(7, UserEventPendingRewards.LatestClaimedLocalRank);
        Ask("""{"response":{"currencyMap":{"Gold":{"balance":9}}}}""", claim, "Ooops, something went wrong, sorry!", """{"rank":7}""");
        Assert.Equal(9, GoldCurrency.Amount);
    }

    [Fact]
    public void A_purchase_whose_answer_was_lost_goes_on_under_its_old_id()
    {
        Connect();
        FoundBlueprints.Add(5);
        Buy(Hear, HearError);
        var (id, request) = (server.AskedId, Json.Write(server.Asked));
        Assert.Contains("\"unprocupbs\":\"5\"", request, StringComparison.Ordinal);
        Buy(Hear, HearError); // nobody needs the same ship twice
        server.Refuse(Reason.NoAnswer);
        Assert.False(server.AwaitsAnswer);
        Step();
        heard.Clear();

        RestartProcess(saves: true);
        Connect("p2"); // somebody else plays and buys meanwhile
        Buy(Hear, HearError);
        server.Refuse(Reason.NoAnswer);
        Step();
        heard.Clear();

        RestartProcess(saves: true);
        Connect();
        FoundBlueprints.Add(3);
        Buy(Hear, HearError, plans: 30);
        Assert.Equal((id, request.Replace("600", "570", StringComparison.Ordinal)), (server.AskedId, Json.Write(server.Asked)));
        server.Tell("""{"response":{"consumed":600,"currencyMap":{"FreeBlueprints":{"balance":10}}}}""");
        Step();
        Assert.Equal(["600"], heard);
        Assert.Equal((3, 13), (FoundBlueprints.Count, FreeBlueprintCurrency.Amount));

        Buy(Hear, HearError);
        Assert.NotEqual(id, server.AskedId);
    }

    /// <summary>The first one has come with the login, so the old id would only repeat that it was sold.</summary>
    [Fact]
    public void After_the_next_login_a_token_is_another_one()
    {
        Connect();
        Manager.PurchaseTokenChangeUserName(static _ => { }, HearError);
        var id = server.AskedId;
        Assert.Empty(Manager.FindLeftPurchases()); // the line was found again; this one still awaits its answer
        server.Refuse(Reason.NoAnswer);
        Step();
        Manager.PurchaseTokenChangeUserName(static _ => { }, HearError);
        Assert.Equal(id, server.AskedId);

        RestartProcess(saves: true);
        Connect();
        Assert.Empty(Manager.FindLeftPurchases());
        server.Refuse(Reason.NoAnswer); // the one from before the end of the game
        Manager.PurchaseTokenChangeUserName(static _ => { }, HearError);
        Assert.NotEqual(id, server.AskedId);
    }

    [Fact]
    public void A_gifts_emblem_is_there_at_once()
    {
        Connect();
        Manager.AwardGift(new() { ["id"] = "g", ["freeBlueprints"] = 2L, ["uniBlueprints"] = 3L, ["emblem"] = 12L }, static () => { }, HearError);
        Assert.Equal("""{"ubps":5,"id":"g"}""", Json.Write(server.Asked));
        server.Refuse(Reason.Failed);
        Manager.SubmitGiftCode("AHOY", (status, _) => heard.Add(status), HearError);
        server.Tell("""{"response":{"result":{"status":"codeValid","reward":{"emblem":13}}}}""");
        Step();
        Assert.Equal("codeValid", heard[^1]);
        Assert.Equal(
            [12, 13], Profile.Instance.Emblems.Where(static emblem => emblem is { IsNew: true, OwnType: DurableOwnType.Gifted })
            .Select(static emblem => emblem.Id));
    }

    [Fact]
    public void Without_a_server_the_simulator_sells()
    {
        new SceneObject("Backend").Add(new BAASLocalSimulatorManager { Answers = ServerAnswers.Make() }).Init(null, static () => { });
        Manager.ClaimRankPromotionReward(12, Hear, HearError);
        Manager.ClaimRankPromotionReward(12, Hear, HearError);
        Buy(Hear, HearError);
        Manager.UnlockPaintJobWithFreeBlueprints(new Blueprint(UnitType.Cruiser, FleetType.German), "# 1001", 9000, Hear, HearError);
        Assert.Equal(["4000", "0", "600", "You do not have enough universal blueprints."], heard);
        Assert.Equal((3400, 12), (FreeBlueprintCurrency.Amount, UserEventPendingRewards.LatestClaimedLocalRank));
    }

    static void Buy(Action<int> onSuccess, Action<ErrorDetails> onError) => Buy(onSuccess, onError, plans: 0);

    static void Buy(Action<int> onSuccess, Action<ErrorDetails> onError, int plans) =>
        Manager.UnlockBlueprintWithFreeBlueprints(new Blueprint(UnitType.Cruiser, FleetType.German) { CurrentAmount = plans }, onSuccess, onError);

    void Ask(string answer, Action<Action<int>, Action<ErrorDetails>> operation, string expected, string request)
    {
        operation(Hear, HearError);
        Assert.Equal(request, Json.Write(server.Tell(answer)));
        Step();
        Assert.Equal(expected, heard[^1]);
    }

    void Connect(string account = "p1")
    {
        var manager = new SceneObject("Backend").Add(new CloudBackendManager(server) { Answers = ServerAnswers.Make() });
        manager.Account.BaasId = account;
    }

    void Hear(int amount) => heard.Add($"{amount}");
    void HearError(ErrorDetails error) => heard.Add(ErrorWindow.GetRawErrorMessage(error));

    sealed record Ware(string Type, int Cost, int Id) : IPurchasableCustomization;
}
