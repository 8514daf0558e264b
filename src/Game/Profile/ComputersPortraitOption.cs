namespace Quarvel.Corvane;

public static class ComputersPortraitOption
{
    extension(Options.CustomizeOptions)
    {
        /// <summary>The portrait that the player has given to the computer.</summary>
        public static Avatar AIAvatar
        {
            get => new(Json.AsRecord(Json.Read(Options.CustomizeOptions.AIAvatarRecord)));
            set => Options.CustomizeOptions.AIAvatarRecord = Json.Write(value.ToDictionary());
        }
    }
}
