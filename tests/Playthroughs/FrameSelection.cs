namespace Toybox.Playthroughs;

/// <summary>
/// Chooses the frames of a storyboard: the arrival, the last reward, some touches, and for the remaining places the frames with the highest
/// scores.
/// </summary>
/// <param name="candidates">All candidate frames, in chronological order.</param>
sealed class FrameSelection(List<StoryboardFrame> candidates)
{
    const int MinTouches = 3;

    readonly List<StoryboardFrame> chosen =
        [candidates[0], candidates.FindLast(static frame => frame.Importance == StoryboardFrame.Rank.Reward)!];

    /// <summary>
    /// Selects the most important frames for the storyboard, spread over the whole playthrough, and returns them in chronological order.
    /// </summary>
    /// <param name="count">Maximum number of frames.</param>
    public List<StoryboardFrame> Choose(int count)
    {
        var touches = candidates.FindAll(static frame => frame.Importance == StoryboardFrame.Rank.Action);
        AddBest(touches, maxCount: MinTouches);
        AddBest(candidates, maxCount: count - chosen.Count);
        return [.. chosen.OrderBy(static frame => frame.FrameNumber)];
    }

    void AddBest(List<StoryboardFrame> frames, int maxCount)
    {
        for (int i = 0; i < maxCount; i++)
        {
            // The scores change with each chosen frame.
            var best = frames.MaxBy(Score);
            if (best is null || Score(best) <= 0) return;
            chosen.Add(best);
        }
    }

    // Returns a score that increases with the importance of a frame and its distance from all chosen frames, and decreases with each
    // repetition of its caption. The score of chosen frames is 0.
    double Score(StoryboardFrame frame)
    {
        // Bonus for a touch with a new caption, which is added to the distance of its frame, in frames.
        const int NewTouchBonus = 120;
        const int RepeatPenalty = 3;
        const int ShownRepeatPenalty = 8;
        long distance = chosen.Min(other => Math.Abs(other.FrameNumber - frame.FrameNumber));
        int repeats = chosen.Count(other => other.Caption == frame.Caption);
        if (distance > 0 && repeats == 0 && frame.Importance == StoryboardFrame.Rank.Action) distance += NewTouchBonus;
        int penalty = frame.Importance >= StoryboardFrame.Rank.Shown ? ShownRepeatPenalty : RepeatPenalty;
        return (int)frame.Importance * Math.Sqrt(distance) / Math.Pow(penalty, repeats);
    }
}
