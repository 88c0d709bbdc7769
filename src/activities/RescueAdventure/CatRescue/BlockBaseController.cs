namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the marker on top of a staircase base (<see cref="StackedBricksPillar"/>) in the cat rescue. The marker's ring shines
/// while this base is the next on which the player should build.
/// </summary>
public sealed class BlockBaseController : Component
{
    /// <summary>Delay before the marker's ring is hidden when the player should build on another base, in seconds.</summary>
    const float HighlightDelay = .5f;

    /// <summary>Highlight ring around the marker on the staircase base.</summary>
    public SceneObject blockBaseHighlighter = null!;

    /// <summary>Staircase base that this marker belongs to.</summary>
    public StackedBricksPillar parentStack = null!;

    Coroutine? hiding;

    protected override void OnUpdate()
    {
        if (CatRescueGameController.Instance.NextBase == parentStack)
        {
            hiding?.Stop();
            blockBaseHighlighter.IsActive = true;
            return;
        }
        bool isHiding = hiding is { IsRunning: true };
        if (!blockBaseHighlighter.IsActive || isHiding) return;
        After(ref hiding, HighlightDelay, () => blockBaseHighlighter.IsActive = false);
    }
}
