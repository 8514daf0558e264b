using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Registers the sign of every rank under its key.</summary>
static class RankContent
{
    public static void Register(Assets assets)
    {
        for (var rank = 1; rank <= RuleSetSettings.MaxRank; rank++)
        {
            var sign = Insignia.Of(rank);
            Add(QVHelper.GetRankKey(rank), canvas => RankPainter.PaintBoard(canvas, sign));
        }
        for (var rank = 1; rank <= RuleSetSettings.MaxDiamondRank; rank++)
        {
            var stars = rank;
            Add(QVHelper.GetRankKey(RuleSetSettings.MaxRank + rank), canvas => RankPainter.PaintGem(canvas, stars));
            Add(QVHelper.GetDiamondSmallKey(RuleSetSettings.MaxRank + rank), canvas => RankPainter.PaintStar(canvas, stars));
        }

        void Add(string key, Action<SKCanvas> paint) =>
            assets.Register<Image>(key, () => new DrawnImage(RankPainter.Field, RankPainter.Field, paint));
    }
}
