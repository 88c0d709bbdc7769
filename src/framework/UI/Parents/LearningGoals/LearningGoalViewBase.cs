namespace Mobbi.UI;

/// <summary>Base class for popups with learning goals. The game is paused while the popup is open.</summary>
public abstract class LearningGoalViewBase : ModalView
{
    float? previousTimeScale;

    protected override void OnStarted()
    {
        previousTimeScale = Time.Scale;
        Time.Scale = 0;
        Open(() =>
        {
            Resume();
            Object.Destroy();
        });
    }

    protected static void AddIcon(string path, Transform parent)
    {
        if (path != "" && Assets.Has<IPrefab>(path)) Assets.Get<IPrefab>(path)?.Instantiate(parent);
    }

    public virtual void CloseDialog() => GoBack();

    // The scene can be closed while the popup is open, and the game must not stay paused.
    protected override void OnDestroyed() => Resume();

    void Resume()
    {
        if (previousTimeScale is not { } scale) return;
        previousTimeScale = null;
        Time.Scale = scale;
    }
}
