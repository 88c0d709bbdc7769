namespace Toybox;

/// <summary>Determines the display order of a line that may mix left-to-right and right-to-left text.</summary>
static class VisualOrder
{
    /// <summary>Returns the runs of a line in display order, from left to right.</summary>
    public static List<ShapedText.Run> GetRuns(ShapedText text, ShapedText.Line line)
    {
        var runs = new List<ShapedText.Run>();
        foreach (var run in text.Runs)
        {
            if (run.Start < line.VisibleEnd && run.End > line.Start) runs.Add(run);
        }
        int maxLevel = runs.Count > 0 ? runs.Max(run => run.Level) : 0;
        for (int level = maxLevel; level > 0; level--) ReverseSequences(runs, level);
        return runs;
    }

    // Reverses all sequences of runs that have at least the given level.
    static void ReverseSequences(List<ShapedText.Run> runs, int level)
    {
        for (int i = 0; i < runs.Count; i++)
        {
            int end = i;
            while (end < runs.Count && runs[end].Level >= level) end++;
            if (end > i) runs.Reverse(i, end - i);
            i = end;
        }
    }
}
