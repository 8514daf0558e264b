public static partial class QVHelperExtensions
{
    extension(QVHelper)
    {
        public static string GetRemainingTime(DateTime endTime) => QVHelper.GetRemainingTime(endTime, Host.Current.Clock.Now.DateTime);
        public static string GetRemainingTime(DateTime endTime, DateTime referenceTime) => Figures.WriteTime(endTime - referenceTime);
    }
}
