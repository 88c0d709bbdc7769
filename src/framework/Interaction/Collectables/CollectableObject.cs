namespace Mobbi;

/// <summary>
/// Reward system: a collectable appears at the centre of the screen, can be tapped, and then flies to a row of collectables. Completing the
/// row starts a celebration.
/// </summary>
public class CollectableObject : Component
{
    /// <summary>Time that a collectable stays at the centre of the screen before it flies to the row, in seconds.</summary>
    const float CollectionDelay = 3.2f;

    /// <summary>Tap cooldown of the collectable, in seconds.</summary>
    const float TapDelay = .3f;

    /// <summary>
    /// Component that tells whether the player is in the scene. Must implement <see cref="IActiveSceneCheck"/> or be on the same object as
    /// a component that does.
    /// </summary>
    public Component activeSceneCheckObject = null!;

    /// <summary>Number of collectables in a complete row. 1 for no celebration, 0 for no row at all.</summary>
    public int collectableAmount = 3;

    /// <summary>Whether the row is emptied after the celebration. If false, the collectables reappear in their slots.</summary>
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

    /// <summary>Raised when a collectable appears at the centre of the screen.</summary>
    public event Action? OnObjectAppear;

    public event Action? OnObjectTapped;

    /// <summary>Raised when a collectable starts flying to the row.</summary>
    public event Action? OnObjectToTopRow;

    /// <summary>Raised when the row of collectables is complete and the celebration starts.</summary>
    public event Action? OnCelebrationEvent;

    /// <summary>Raised for each collectable as it disappears at the end of the celebration.</summary>
    public event Action? OnObjectDisappear;

    /// <summary>Raised when a collectable has been added to the row, unless it completes the row and starts the celebration.</summary>
    public event Action? OnCollectionComplete;

    /// <summary>
    /// Raised when the celebration of a complete row has ended, or is cut short because the player leaves. Without a row, raised when the
    /// collectable has disappeared.
    /// </summary>
    public event Action? OnCelebrationComplete;

    /// <summary>
    /// Raised when a collectable and any celebration it started have finished, so that the game can continue. Also raised if the player has
    /// left the scene.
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

    /// <summary>
    /// Rewards the player with the next collectable. Does nothing if the previous one has not reached the row yet or if the row is
    /// complete.
    /// </summary>
    public void RevealCollectableObject()
    {
        if (!CanReveal) return;
        isRewarding = true;
        if (isActiveScene) ShowCollectable();
        else if (row.HasSlots) EnableCollectedObject();
        else RunUntilReset(HideSingleCollectableObject());
    }

    /// <summary>Plays the tap animation of the collectable. Must be called when the collectable is tapped.</summary>
    public void ObjectTapTrigger()
    {
        if (Time.Now < nextTapTime) return;
        OnObjectTapped?.Invoke();
        nextTapTime = Time.Now + TapDelay;
        display.PlayTap();
    }

    /// <summary>Shows the row of collectables. Must be called when the player enters the scene.</summary>
    public void HandleTransitionIn()
    {
        collectables.CollectableObjectCanvas.IsActive = true;
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }

    /// <summary>
    /// Hides the row of collectables, and immediately adds a collectable that is still on its way there. Must be called when the player
    /// leaves the scene.
    /// </summary>
    public void HandleTransitionAway()
    {
        if (IsMovingToRow) EnableCollectedObject();
        if (row.IsComplete) CompleteCelebration();
        collectables.CollectableObjectCanvas.IsActive = false;
    }

    /// <summary>
    /// Empties the row of collectables and stops all animations. A complete row stays visible unless
    /// <see cref="loopedCollectableExperience"/> is true.
    /// </summary>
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

    /// <summary>Ends the celebration of a complete row of collectables, then resets the row.</summary>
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
