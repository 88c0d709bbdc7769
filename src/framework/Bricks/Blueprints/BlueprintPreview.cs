namespace Mobbi;

/// <summary>
/// Pause in which the player can look at the finished model of a building puzzle, before the model explodes. A tap can end the pause early.
/// </summary>
sealed class BlueprintPreview
{
    /// <summary>Delay before the model explodes without a tap, in seconds of game time.</summary>
    const float Duration = 1.5f;

    /// <summary>Minimum delay before a tap can make the model explode, in seconds of game time.</summary>
    const float MinDuration = .35f;

    float explodeDelayTimer;

    /// <summary>Whether the player has ended the preview with a tap.</summary>
    public bool isExplodeInterupted { get; set; }

    /// <summary>Whether the model has been visible long enough for a tap to end the preview.</summary>
    public bool CanBeInterrupted => !isExplodeInterupted && explodeDelayTimer > MinDuration;

    public bool IsOver => isExplodeInterupted || explodeDelayTimer > Duration;

    public void Restart() => explodeDelayTimer = 0;

    /// <summary>Advances the timer of the preview. Must be called once per frame.</summary>
    public void Update() => explodeDelayTimer += Time.Delta;
}
