namespace Quarvel.Corvane.UserEvents;

/// <summary>What analytics hear of invitations to another mode.</summary>
public static class CallToActionTracking
{
    extension(Tracker tracker)
    {
        /// <param name="eventType">What has become of it: "show", "start" or "claim".</param>
        public void OnCTAEvent(GameType sourceGameType, CallToActionType ctaType, string eventType) => tracker.Log(
            $"{CallToActionHelper.GetSourceModeTrackingId(sourceGameType)}_tryV2CTA_{CallToActionHelper.GetTargetModeTrackingId(ctaType)}_{eventType}");
    }
}
