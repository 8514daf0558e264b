namespace Quarvel.Corvane.Social;

public static partial class News
{
    /// <summary>News that the game writes itself: a welcome, and some tips, one each time that it is started.</summary>
    public static class AutoNews
    {
        internal const int CoreConceptPriority = 80;
        const string IndexKey = "nws_csccix";

        /// <summary>By number, the window that tells more. Nobody writes the third one any more.</summary>
        static readonly (int Index, string Window)[] concepts =
        [
            (1, "InstructionsWindow:Blueprints"), (2, "InstructionsWindow:Honor"), (4, "InstructionsWindow:CustomRules"),
            (5, "InstructionsWindow"),
        ];

        /// <summary>This run has had its tip.</summary>
        public static bool SessionInitialized { get; private set; }

        /// <summary>The number of the next tip.</summary>
        public static int CurrentShownCoreConceptIndex
        {
            get => PlayerPrefsWrapper.GetInt(IndexKey, 1);
            private set => PlayerPrefsWrapper.SetInt(IndexKey, value);
        }

        public static void CreateWelcomeNews() => AddLocalNews(new NewsItem(
            static () => Texts.Of("Social/news_welcome_title"),
            static () => string.Join("\n\n", ((string[])["desc1", "desc2", "desc3"]).Select(static part => Texts.Of("Social/news_welcome_" + part)))));

        public static void HandleCoreConceptsNews()
        {
            if (SessionInitialized)
                return;
            SessionInitialized = true;
            var next = concepts.FirstOrDefault(static concept => concept.Index >= CurrentShownCoreConceptIndex);
            if (next.Window is null)
                return;
            AddLocalNews(new NewsItem(() => Texts.Of($"Social/coreconcepts_session{next.Index}_desc"))
            {
                Type = "bulb", Action = ("openWindow", next.Window), Priority = CoreConceptPriority,
            });
            CurrentShownCoreConceptIndex = next.Index + 1;
        }
    }
}
