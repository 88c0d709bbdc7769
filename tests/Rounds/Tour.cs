namespace Toybox.Rounds;

/// <summary>
/// Lets trials leave the tested scene and return to it. Use <see cref="RowTour"/> for single scenes and for sequences of sub-scenes, and
/// derive a class for other activities.
/// </summary>
public abstract class Tour(string scene)
{
    sealed class EmptyMenu : Scene
    {
        protected override void Build() { }
    }

    /// <summary>Name of the tested scene.</summary>
    public string SceneName => scene;

    /// <summary>Whether the player is in the tested scene and no transition to another scene has begun.</summary>
    public abstract bool IsInScene { get; }

    /// <summary>Name of the scene in which the player is now.</summary>
    public abstract string CurrentScene { get; }

    /// <summary>Whether the player can go to another scene of the activity. False if there is only the home button.</summary>
    public virtual bool HasNeighbours => true;

    /// <summary>Whether the scene reports its play time to parents.</summary>
    public virtual bool IsReported => !scene.StartsWith("Examples/", StringComparison.Ordinal);

    protected internal TrialRun TrialRun { get; internal set; } = null!;

    /// <summary>Whether an object belongs to the tested scene.</summary>
    public abstract bool Owns(SceneObject sceneObject);

    /// <summary>Whether a touch on an object can lead to another scene.</summary>
    public abstract bool IsExit(SceneObject sceneObject);

    /// <summary>Goes to the tested scene from any other scene of the activity, and waits until play begins.</summary>
    public abstract void Arrive();

    /// <summary>Starts to leave for a neighbouring scene with touches, while other fingers may be down.</summary>
    /// <returns>False if the scene prevents leaving at the moment.</returns>
    public abstract bool TryLeave();

    /// <summary>Waits until the transition to the neighbouring scene has ended.</summary>
    public abstract void ReachNeighbour();

    /// <summary>Goes on from the neighbouring scene until the tested scene is unloaded, or as far as possible.</summary>
    public abstract void GoToDistantScene();

    /// <summary>Moves a hidden object into view together with the object that carries it, such as a wagon.</summary>
    /// <returns>False if this does not help, or if the object cannot be touched now.</returns>
    public virtual bool TryMoveIntoView(SceneObject hidden) => false;

    /// <summary>Closes the activity, as the home button does.</summary>
    internal void GoHome()
    {
        // Finishes what the last touch has started, such as opening a scene, before the menu replaces it.
        TrialRun.Step();
        TransitionSystem.Instance.AliveOrNull()?.NavigateHome();
        Scenes.Open(new EmptyMenu());
    }

    /// <summary>Closes the activity and opens it again. Some scenes change with the second visit.</summary>
    internal void Revisit()
    {
        GoHome();
        TrialRun.Step();
        Reopen();
    }

    /// <summary>Opens the activity again, in the same world.</summary>
    internal void Reopen()
    {
        Scenes.Load(PlaySet.GetEntryScene(scene));
        TrialRun.Step();
    }
}
