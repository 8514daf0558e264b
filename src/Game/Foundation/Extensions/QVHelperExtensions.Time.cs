public static partial class QVHelperExtensions
{
    extension(QVHelper)
    {
        public static string GetRemainingTime(DateTime endTime) => QVHelper.GetRemainingTime(endTime, Host.Current.Clock.UtcNow);

        /// <summary>Times on the player's wall count as such: between two of them the clocks may be changed.</summary>
        public static string GetRemainingTime(DateTime endTime, DateTime referenceTime) =>
            Figures.WriteTime(endTime.ToUniversalTime() - referenceTime.ToUniversalTime());
    }
}
