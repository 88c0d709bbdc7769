namespace Mobbi.RescueAdventure;

/// <summary>Marker on top of a base. Its ring shines while this base is the next to be built on.</summary>
public sealed class BlockBaseController : Component
{
    /// <summary>Time for which the ring remains after the base is no longer next, in seconds.</summary>
    const float HighlightDelay = .5f;

    /// <summary>Shining ring around the marker.</summary>
    public SceneObject blockBaseHighlighter = null!;

    /// <summary>Base on which the marker lies.</summary>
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
