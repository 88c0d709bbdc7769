namespace Toybox.Rounds;

/// <summary>A frame of a round that might go on its storyboard.</summary>
sealed record StoryboardFrame(long Frame, string Caption, StoryboardFrame.Rank Importance)
{
    /// <summary>How much it tells. The numbers weigh it against its distance from the moments that are on the sheet already.</summary>
    public enum Rank { Meanwhile = 2, Outcome = 4, Action = 7, Shown = 60, Reward = 80 }
}
