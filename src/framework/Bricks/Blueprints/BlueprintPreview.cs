namespace Mobbi;

/// <summary>
/// Preview phase of a building puzzle, which shows the player the finished model before it explodes. A tap can end the preview early.
/// </summary>
sealed class BlueprintPreview
{
    /// <summary>Duration of the preview unless a tap ends it early, in seconds of game time.</summary>
    const float Duration = 1.5f;

    /// <summary>Minimum duration of the preview before a tap can end it, in seconds of game time.</summary>
    const float MinDuration = .35f;

    float explodeDelayTimer;

    /// <summary>Whether the player has ended the preview early with a tap.</summary>
    public bool isExplodeInterupted { get; set; }

    /// <summary>Whether the model has been visible long enough for a tap to end the preview.</summary>
    public bool CanBeInterrupted => !isExplodeInterupted && explodeDelayTimer > MinDuration;

    public bool IsOver => isExplodeInterupted || explodeDelayTimer > Duration;

    public void Restart() => explodeDelayTimer = 0;

    /// <summary>Advances the timer of the preview by one frame.</summary>
    public void Update() => explodeDelayTimer += Time.Delta;
}
