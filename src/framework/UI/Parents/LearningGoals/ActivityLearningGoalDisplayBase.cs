namespace Mobbi.UI;

/// <summary>
/// Base class for components that show parents a popup with the learning goals of an activity (mini-game), on the first visit only.
/// </summary>
/// <param name="prefabName">Name of the popup's prefab.</param>
public abstract class ActivityLearningGoalDisplayBase(string prefabName) : Component
{
    const float DelaySeconds = 2;

    /// <summary>Parent for the popup. If null, the popup becomes a child of this object.</summary>
    public Transform? parentTransform;

    /// <summary>ID of the activity (mini-game), for remembering whether its popup has been shown.</summary>
    public string activityId = "";

    bool hasViewedPopup;

    string ViewedKey => "mobbi.activity.viewed." + activityId;

    static bool IsLowestQuality => SelectedQuality.Index == 0;

    protected override void OnCreated() => hasViewedPopup = Preferences.GetInt(ViewedKey) == 1;

    protected override void OnStarted()
    {
        if (!hasViewedPopup) RunCoroutine(DisplayAfterDelay());
    }

    // Coroutine that creates the learning goals popup when the loading screen has finished, since the popup pauses the game.
    IEnumerator<Wait> DisplayAfterDelay()
    {
        yield return Wait.Until(static () => !TransitionSystem.IsOpening);
        yield return Wait.Seconds(DelaySeconds);
        DisplayLearningGoals();
    }

    public abstract void DisplayLearningGoals();

    /// <summary>Creates the popup with the learning goals. Returns null if it has already been shown or is unavailable.</summary>
    protected T? CreateViewOnce<T>() where T : LearningGoalViewBase
    {
        if (!CanDisplayPopup()) return null;
        MarkAsViewed();
        return Assets.Get<IPrefab>("UI/Dialogs/" + prefabName)?.Instantiate(parentTransform ?? Transform).Get<T>();
    }

    public bool CanDisplayPopup() => !IsLowestQuality && !hasViewedPopup;

    void MarkAsViewed()
    {
        hasViewedPopup = true;
        Preferences.Set(ViewedKey, 1);
    }
}
