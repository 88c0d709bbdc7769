namespace Mobbi;

/// <summary>
/// Reward system: a collectable appears in the middle of the screen, can be tapped, and then flies to a row of collectables. A complete
/// row starts a celebration.
/// </summary>
public class CollectableObject : Component
{
    /// <summary>Delay between the appearance of a collectable and its flight to the row, in seconds.</summary>
    const float CollectionDelay = 3.2f;

    /// <summary>Minimum time between two taps to which the collectable reacts, in seconds.</summary>
    const float TapDelay = .3f;

    /// <summary>
    /// Component that determines whether the player is in the scene. It must implement <see cref="IActiveSceneCheck"/>, or be on the same
    /// object as a component that does.
    /// </summary>
    public Component activeSceneCheckObject = null!;

    /// <summary>Number of collectables in a complete row. If 1, there is no celebration. If 0, there is no row either.</summary>
    public int collectableAmount = 3;

    /// <summary>Whether the row is emptied after the celebration. If false, the collectables return to their slots.</summary>
    public bool loopedCollectableExperience = true;

    public Collectables collectables = new();

    readonly CollectableDisplay display;
    readonly CollectableCelebration celebration;

    // Coroutines that are stopped when the row of collectables is reset.
    readonly List<Coroutine> collectableCoroutines = [];
    Coroutine? goToNextCollectionPosition;
    IActiveSceneCheck activeSceneCheck = null!;
    CollectableRow row = null!;
    double nextTapTime;
    bool isRewarding;

    /// <summary>Raised when a collectable appears in the middle of the screen.</summary>
    public event Action? OnObjectAppear;

    public event Action? OnObjectTapped;

    /// <summary>Raised when the collectable starts to fly to the row of collectables.</summary>
    public event Action? OnObjectToTopRow;

    /// <summary>Raised when the row of collectables is complete and the celebration begins.</summary>
    public event Action? OnCelebrationEvent;

    /// <summary>Raised for each collectable that disappears at the end of the celebration.</summary>
    public event Action? OnObjectDisappear;

    /// <summary>Raised when a collectable has been added to its slot. Not raised for the collectable that starts the celebration.</summary>
    public event Action? OnCollectionComplete;

    /// <summary>
    /// Raised when the celebration for a complete row has ended, or when the player leaves during the celebration. If there is no row,
    /// raised when the collectable has disappeared.
    /// </summary>
    public event Action? OnCelebrationComplete;

    /// <summary>
    /// Raised when a collectable and its celebration have ended, so that the game can continue. Also raised if the player has left the
    /// scene.
    /// </summary>
    public event Action? OnRewardEnded;

    public CollectableObject()
    {
        display = new(this);
        celebration = new(this);
    }

    public bool IsCelebrating => celebration.IsCelebrating;

    public bool isActiveScene => activeSceneCheck.IsActiveScene;

    bool IsMovingToRow => goToNextCollectionPosition is { IsRunning: true };

    bool CanReveal => !IsCelebrating && !IsMovingToRow && !row.IsFull;

    /// <summary>Shows the next collectable. Has no effect if a collectable is already visible or the row is complete.</summary>
    public void RevealCollectableObject()
    {
        if (!CanReveal) return;
        isRewarding = true;
        if (isActiveScene) ShowCollectable();
        else if (row.HasSlots) EnableCollectedObject();
        else RunUntilReset(HideSingleCollectableObject());
    }

    /// <summary>Plays the collectable's tap animation. Call this when the collectable is tapped.</summary>
    public void ObjectTapTrigger()
    {
        if (Time.Now < nextTapTime) return;
        OnObjectTapped?.Invoke();
        nextTapTime = Time.Now + TapDelay;
        display.PlayTap();
    }

    /// <summary>Shows the row of collectables. Call this when the player enters the scene.</summary>
    public void HandleTransitionIn()
    {
        collectables.CollectableObjectCanvas.IsActive = true;
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }

    /// <summary>
    /// Hides the row of collectables. Call this when the player leaves the scene. A collectable that is still flying is added to the row
    /// immediately.
    /// </summary>
    public void HandleTransitionAway()
    {
        if (IsMovingToRow) EnableCollectedObject();
        if (row.IsComplete) CompleteCelebration();
        collectables.CollectableObjectCanvas.IsActive = false;
    }

    /// <summary>Empties the row of collectables, and stops the animations of all collectables.</summary>
    public void ResetCollectables()
    {
        foreach (var routine in collectableCoroutines) routine.Stop();
        collectableCoroutines.Clear();
        celebration.End();
        nextTapTime = 0;
        row.Reset(showsCollectables: !loopedCollectableExperience && row.IsComplete);
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }

    /// <summary>Starts a coroutine that is stopped when the row of collectables is reset.</summary>
    internal Coroutine RunUntilReset(IEnumerator<Wait> steps)
    {
        collectableCoroutines.RemoveAll(static routine => !routine.IsRunning);
        var routine = RunCoroutine(steps);
        collectableCoroutines.Add(routine);
        return routine;
    }

    internal void RaiseCelebration() => OnCelebrationEvent?.Invoke();

    internal void RaiseDisappearance() => OnObjectDisappear?.Invoke();

    /// <summary>Ends the celebration for a complete row of collectables, and resets the row.</summary>
    internal void CompleteCelebration()
    {
        OnCelebrationComplete?.Invoke();
        EndReward();
        ResetCollectables();
    }

    protected override void OnCreated()
    {
        row = new(collectables, collectableAmount);
        collectables.CollectableObjectCanvas.IsActive = false;
        activeSceneCheck = activeSceneCheckObject as IActiveSceneCheck ?? activeSceneCheckObject.Require<IActiveSceneCheck>();
    }

    protected override void OnStarted()
    {
        row.UpdateLayout();
        ResetCollectables();
    }

    protected override void OnDestroyed() => ResetCollectables();

    void ShowCollectable()
    {
        OnObjectAppear?.Invoke();
        display.Reveal();
        if (row.HasSlots) goToNextCollectionPosition = RunUntilReset(GoToNextCollectionPosition());
        else RunUntilReset(ShowSingleCollectableObject());
    }

    IEnumerator<Wait> GoToNextCollectionPosition()
    {
        yield return Wait.Seconds(CollectionDelay);
        if (isActiveScene)
        {
            OnObjectToTopRow?.Invoke();
            yield return display.FlyTo(row.NextSlotPosition);
        }
        EnableCollectedObject();
    }

    // Adds the collectable to its slot, even if it has not arrived there yet.
    void EnableCollectedObject()
    {
        if (IsCelebrating) return;
        // While this coroutine runs, listeners to the events below cannot reveal the next collectable.
        goToNextCollectionPosition?.Stop();
        display.HideImmediately();
        row.FillNextSlot();
        bool startsCelebration = row.IsComplete && collectableAmount > 1;
        if (startsCelebration)
        {
            celebration.Start();
            return;
        }
        OnCollectionComplete?.Invoke();
        EndReward();
    }

    IEnumerator<Wait> ShowSingleCollectableObject()
    {
        yield return Wait.Seconds(CollectionDelay);
        yield return Wait.For(HideSingleCollectableObject());
    }

    IEnumerator<Wait> HideSingleCollectableObject()
    {
        yield return Wait.For(display.Hide());
        OnCelebrationComplete?.Invoke();
        EndReward();
    }

    void EndReward()
    {
        if (!isRewarding) return;
        isRewarding = false;
        OnRewardEnded?.Invoke();
    }
}
