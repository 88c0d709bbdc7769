namespace Mobbi.UI;

/// <summary>Play stands still as long as it is open.</summary>
public abstract class LearningGoalViewBase : ModalView
{
    float? timeScale;

    public virtual void CloseDialog() => GoBack();

    protected override void OnStarted()
    {
        timeScale = Time.Scale;
        Time.Scale = 0;
        Open(() =>
        {
            GoOn();
            Object.Destroy();
        });
    }

    // Somebody may leave the scene without closing it.
    protected override void OnDestroyed() => GoOn();

    protected static void Add(string path, Transform to)
    {
        if (path != "" && Assets.Has<IPrefab>(path)) Assets.Get<IPrefab>(path)?.Instantiate(to);
    }

    void GoOn()
    {
        if (timeScale is not { } before) return;
        timeScale = null;
        Time.Scale = before;
    }
}
