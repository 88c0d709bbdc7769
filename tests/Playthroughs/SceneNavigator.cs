namespace Toybox.Playthroughs;

/// <summary>
/// Base class for scene navigators, which leave the tested scene and return to it during automated tests. Use
/// <see cref="SubSceneNavigator"/> for single scenes and for sequences of sub-scenes, and derive a class for other activities.
/// </summary>
public abstract class SceneNavigator(string sceneName)
{
    sealed class EmptyMenu : Scene
    {
        protected override void Build() { }
    }

    /// <summary>Name of the tested scene.</summary>
    public string SceneName => sceneName;

    /// <summary>Whether the player is in the tested scene and no transition to another scene has begun.</summary>
    public abstract bool IsInScene { get; }

    /// <summary>Name of the scene that the player is in.</summary>
    public abstract string CurrentSceneName { get; }

    /// <summary>Whether the activity has other scenes to which the player can go. False if the home button is the only exit.</summary>
    public virtual bool HasNeighbours => true;

    /// <summary>Whether the play time in the tested scene is listed in the report for parents.</summary>
    public virtual bool IsListedInReport => !sceneName.StartsWith("Examples/", StringComparison.Ordinal);

    protected internal TrialRun TrialRun { get; internal set; } = null!;

    /// <summary>Whether an object belongs to the tested scene.</summary>
    public abstract bool Owns(SceneObject sceneObject);

    /// <summary>Whether a touch on an object can lead to another scene.</summary>
    public abstract bool IsExit(SceneObject sceneObject);

    /// <summary>Goes from any scene of the activity to the tested scene, and waits until the player can play there.</summary>
    public abstract void Arrive();

    /// <summary>Starts the transition to a neighbouring scene with a touch, even while other fingers are on the screen.</summary>
    /// <returns>False if the scene currently prevents the player from leaving.</returns>
    public abstract bool TryLeave();

    /// <summary>Waits until the transition to the neighbouring scene has ended.</summary>
    public abstract void ReachNeighbour();

    /// <summary>
    /// Moves on to a scene that is two steps away from the tested scene, so that the tested scene is unloaded. Does nothing if the activity
    /// has only two scenes.
    /// </summary>
    public abstract void GoToDistantScene();

    /// <summary>
    /// Tries to bring a hidden object into view with a gesture that is specific to the activity. For example, drags a train back into the
    /// station if the object is on one of its carriages.
    /// </summary>
    /// <returns>Whether a gesture was performed. If not, the caller moves the object that covers the hidden one.</returns>
    public virtual bool TryMoveIntoView(SceneObject hidden) => false;

    /// <summary>Closes the activity, like the home button.</summary>
    internal void GoHome()
    {
        // Lets the game process the last touch, which may open a scene, before the menu replaces the activity.
        TrialRun.Step();
        TransitionSystem.Instance.AliveOrNull()?.NavigateHome();
        Scenes.Open(new EmptyMenu());
    }

    /// <summary>Closes the activity and reopens it. Some scenes differ on the second visit.</summary>
    internal void Revisit()
    {
        GoHome();
        TrialRun.Step();
        ReopenFromHome();
    }

    /// <summary>Reopens the activity in the same world.</summary>
    internal void ReopenFromHome()
    {
        Scenes.Load(PlaySet.PrepareEntryScene(sceneName));
        TrialRun.Step();
    }
}
