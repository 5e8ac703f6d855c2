/*
 * Walks through tables of levels and ranges, and through the captions of films, and reports each
 * entry that doesn't fit the one before it. For the tables, `LookForGaps` compares neighbours, and
 * its callers say where a row begins and where the next one must. Captions have their own loop,
 * because pauses between them are allowed.
 */
namespace Figwick.Core;

/// <summary>
/// Checks that in tables of levels each row begins where the one before it ends, and that no two captions of a film overlap.
/// </summary>
public sealed class RowsCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (LevelTable table in content.All<LevelTable>())
        {
            LookForGaps(table.levelData, row => row.level, row => row.level + 1);
            // Without `+ 1`, because `xpToNextLevel` is the very value at which the next row
            // starts: after a row from 0 to 100 the next begins at 100.
            LookForGaps(table.levelData, row => row.xpStart, row => row.xpToNextLevel);
        }
        // `high` still belongs to its row, so after a row that ends at 99 the next must begin at
        // 100. The two range tables below count the same way.
        foreach (ValdrenPointsLevel ranks in content.All<ValdrenPointsLevel>())
            LookForGaps(ranks.levels, row => row.low, row => row.high + 1);
        foreach (MorvaskLevelTable table in content.All<MorvaskLevelTable>())
            LookForGaps(table.levelData, row => row.levelRange.minValue, row => row.levelRange.maxValue + 1);
        foreach (PV2NetMatchmakingSettings settings in content.All<PV2NetMatchmakingSettings>())
            LookForGaps(settings.searchGroups, row => row.playerRange.minValue, row => row.playerRange.maxValue + 1);

        foreach (VideoCaption film in content.All<VideoCaption>())
        {
            // Starts anew for each film. A caption may begin exactly when the last one ends, but
            // one that lasts no time is reported.
            float shownUntil = 0;
            foreach (VideoCaptionItem caption in film.captionLines)
            {
                if (caption.captionStartTime < shownUntil || caption.captionEndTime <= caption.captionStartTime)
                    content.Report(caption, "this caption begins before the last one has gone, or ends before it begins");
                // Set even after a mistake, so the next caption is measured against this one's
                // end, whatever that is.
                shownUntil = caption.captionEndTime;
            }
        }

        void LookForGaps<T>(IReadOnlyList<T> rows, Func<T, int> begin, Func<T, int> next) where T : class
        {
            // Pairs each row with its successor in list order, so rows must be sorted. Overlaps
            // are reported as well as gaps. A table with fewer than two rows gives no pairs, and
            // where the first row begins isn't checked.
            foreach ((T before, T row) in rows.Zip(rows.Skip(1)))
                if (begin(row) != next(before)) content.Report(row, $"this row begins at {begin(row)}, and should at {next(before)}");
        }
    }
}
