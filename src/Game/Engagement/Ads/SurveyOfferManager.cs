namespace Quarvel.Corvane.Ads;

/// <summary>Who has a single survey for players derives from it.</summary>
public class SurveyOfferManager
{
    public virtual bool IsSurveyAvailable => false;
    public virtual void ShowSurvey() { }
}
