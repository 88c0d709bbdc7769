namespace Toybox.Playthroughs;

/// <summary>Candidate frame for the storyboard of a playthrough.</summary>
/// <param name="FrameNumber">Value of <see cref="Time.FrameCount"/> in this frame.</param>
sealed record StoryboardFrame(long FrameNumber, string Caption, StoryboardFrame.Rank Importance)
{
    /// <summary>
    /// Importance of a frame for the storyboard. The values are weights for the score of the frame, see <see cref="FrameSelection"/>.
    /// </summary>
    public enum Rank { Meanwhile = 2, Outcome = 4, Action = 7, Shown = 60, Reward = 80 }
}
