namespace Mobbi.UI;

/// <summary>Tells parents once, soon after an activity has been entered for the first time, what it trains.</summary>
/// <param name="prefabName">Of the view.</param>
public abstract class ActivityLearningGoalDisplayBase(string prefabName) : Component
{
    const float Delay = 2;

    /// <summary>Where the view goes; its own object if there is none.</summary>
    public Transform? parentTransform;

    /// <summary>Under which it is remembered that the view has been seen.</summary>
    public string activityId = "";

    bool hasViewedPopup;

    string ViewedKey => "mobbi.activity.viewed." + activityId;

    public bool CanDisplayPopup() => Quality.Index != 0 && !hasViewedPopup;

    public abstract void DisplayLearningGoals();

    protected override void OnCreated() => hasViewedPopup = Preferences.GetInt(ViewedKey) == 1;

    protected override void OnStarted()
    {
        if (!hasViewedPopup) Run(DisplaySoon());
    }

    /// <summary>None if it should not be shown, or is not there.</summary>
    protected T? MakeView<T>() where T : LearningGoalViewBase
    {
        if (!CanDisplayPopup()) return null;
        hasViewedPopup = true;
        Preferences.Set(ViewedKey, 1);
        return Assets.Get<IPrefab>("UI/Dialogs/" + prefabName)?.Instantiate(parentTransform ?? Transform).Get<T>();
    }

    // It would stop the play, and with it the loading scene.
    IEnumerator<Wait> DisplaySoon()
    {
        yield return Wait.Until(static () => !TransitionSystem.IsOpening);
        yield return Wait.Seconds(Delay);
        DisplayLearningGoals();
    }
}
