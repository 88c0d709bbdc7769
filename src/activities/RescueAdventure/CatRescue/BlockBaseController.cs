namespace Mobbi.RescueAdventure;

/// <summary>On top of a base: it shines as long as that is the next one to be built on.</summary>
public sealed class BlockBaseController : Component
{
    const float HighlightDelay = .5f;

    public SceneObject blockBaseHighlighter = null!;

    public StackedBricksPillar parentStack = null!;

    Coroutine? fading;

    protected override void OnUpdate()
    {
        bool isNext = CatRescueGameController.Instance.ActiveBases is [var first, ..] && first == parentStack;
        if (isNext)
        {
            fading?.Stop();
            blockBaseHighlighter.IsActive = true;
        }
        else if (blockBaseHighlighter.IsActive && fading is not { IsRunning: true })
            After(ref fading, HighlightDelay, () => blockBaseHighlighter.IsActive = false);
    }
}
