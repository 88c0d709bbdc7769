namespace Mobbi.RescueAdventure;

/// <summary>
/// Marker on top of a staircase base (<see cref="StackedBricksPillar"/>) in the cat rescue. Its ring lights up while this is the next base
/// for the player to build on.
/// </summary>
public sealed class BlockBaseController : Component
{
    /// <summary>Delay before the ring disappears when another base is next, in seconds.</summary>
    const float HighlightDelay = .5f;

    /// <summary>Highlight ring around the marker.</summary>
    public SceneObject blockBaseHighlighter = null!;

    /// <summary>Staircase base to which this marker belongs.</summary>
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
