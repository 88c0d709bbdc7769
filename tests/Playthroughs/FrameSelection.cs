namespace Toybox.Playthroughs;

/// <summary>
/// Selection of frames for a storyboard: the arrival, the last reward, some touches, and the remaining frames with the highest scores.
/// </summary>
sealed class FrameSelection
{
    // Number of frames that are reserved for touches.
    const int TouchCount = 3;

    readonly List<StoryboardFrame> chosen = [];

    /// <summary>
    /// Selects the most important frames for the storyboard, spread over the whole playthrough, and returns them in chronological order.
    /// </summary>
    /// <param name="candidates">All candidate frames, in chronological order. The first one shows the arrival.</param>
    /// <param name="count">Maximum number of frames.</param>
    public static List<StoryboardFrame> Choose(List<StoryboardFrame> candidates, int count)
    {
        var selection = new FrameSelection();
        selection.chosen.Add(candidates[0]);
        var lastReward = candidates.FindLast(static frame => frame.Importance == StoryboardFrame.Rank.Reward);
        if (lastReward is not null) selection.chosen.Add(lastReward);
        selection.AddBest(candidates.FindAll(static frame => frame.Importance == StoryboardFrame.Rank.Action), TouchCount);
        selection.AddBest(candidates, count - selection.chosen.Count);
        return [.. selection.chosen.OrderBy(static frame => frame.FrameNumber)];
    }

    void AddBest(List<StoryboardFrame> frames, int maxCount)
    {
        for (int i = 0; i < maxCount; i++)
        {
            // The scores change with each chosen frame.
            var best = frames.MaxBy(GetScore);
            if (best is null || GetScore(best) <= 0) return;
            chosen.Add(best);
        }
    }

    // Returns a score that increases with the importance of a frame and its distance from all chosen frames, and decreases with each
    // repetition of its caption. The score of chosen frames is 0.
    double GetScore(StoryboardFrame frame)
    {
        int repeats = chosen.Count(other => other.Caption == frame.Caption);
        return (int)frame.Importance * Math.Sqrt(GetDistance(frame, isNew: repeats == 0)) / GetRepeatPenalty(frame, repeats);
    }

    // Returns the distance of a frame from the nearest chosen one, in frames. Touches with a new caption get a bonus.
    long GetDistance(StoryboardFrame frame, bool isNew)
    {
        const int NewTouchBonus = 120;
        long distance = chosen.Min(other => Math.Abs(other.FrameNumber - frame.FrameNumber));
        bool isNewTouch = isNew && distance > 0 && frame.Importance == StoryboardFrame.Rank.Action;
        return isNewTouch ? distance + NewTouchBonus : distance;
    }

    static double GetRepeatPenalty(StoryboardFrame frame, int repeats)
    {
        const int UsualFactor = 3;
        const int ShownFactor = 8;
        return Math.Pow(frame.Importance >= StoryboardFrame.Rank.Shown ? ShownFactor : UsualFactor, repeats);
    }
}
