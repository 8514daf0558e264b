namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    /// <summary>A list that was on its way while a friend was added would take him out again, so it is asked for once more.</summary>
    public override void GetFriendslist(Action<List<Record>> onSuccess, Action<ErrorDetails> onError)
    {
        var changes = FriendsList.Changes;
        CallForTables(new GetFriendslist(), told =>
        {
            if (changes != FriendsList.Changes)
            {
                GetFriendslist(onSuccess, onError);
                return;
            }
            var friends = MergePresence(told, "friends", "playerId");
            if (told.ContainsKey("friends"))
                FriendsList.SetList(friends);
            onSuccess(friends);
        }, onError);
    }

    public override void SearchFriend(string substringName, Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        CallForTables(
            new SearchPlayers(substringName, RemoteConfigManager.MaxFriendSearchEntries),
            told => onSuccess(MergePresence(told, "matches", "profileId")), onError);

    public override void SearchPlayersWithPresence(string substringName, Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        CallForTables(new SearchPlayersWithPresence(substringName), told => onSuccess(MergePresence(told, "matches", "profileId")), onError);

    public override void AddFriend(string friendId, Action onSuccess, Action<ErrorDetails> onError) => Call(new AddFriends([friendId]), () =>
    {
        FriendsList.AddFriend(friendId);
        onSuccess();
    }, onError);

    public override void RemoveFriend(string friendId, Action onSuccess, Action<ErrorDetails> onError) => Call(new RemoveFriends([friendId]), () =>
    {
        FriendsList.DeleteFriend(friendId);
        onSuccess();
    }, onError);

    public override void GetUserDetails(string userId, Action<Record?> onSuccess, Action<ErrorDetails> onError) =>
        Call<ReadSharedEntities, SharedEntities>(new(userId), told =>
        {
            var shown = Array.Find(told.Entities, static entity => entity.EntityType == "PublicPlayerData");
            onSuccess(Json.TryReadRecord(shown?.Data?.Text, out var data) ? data : null);
        }, onError);

    /// <summary>Players as the answer lists them, each with whether he is there and what he does.</summary>
    static List<Record> MergePresence(Record told, string listKey, string idKey)
    {
        var players = new RecordReader(told).List(listKey).OfType<Record>().ToList();
        foreach (var presence in new RecordReader(told).List("presence").OfType<Record>())
        {
            var id = new RecordReader(presence).Part("user").Text("id");
            if (id is null || players.Find(player => player.GetValueOrDefault(idKey) as string == id) is not { } player)
                continue;
            foreach (var key in new[] { "online", "activity" })
                presence.Read(key, value => player[key] = value);
        }
        return players;
    }
}
