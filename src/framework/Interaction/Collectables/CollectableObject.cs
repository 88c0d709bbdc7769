namespace Mobbi;

/// <summary>
/// Reward system: a reward appears in the middle of the screen, can be tapped, and then flies to a row of collected rewards. A complete row
/// starts a celebration.
/// </summary>
public class CollectableObject : Component
{
    /// <summary>Scale of a collected reward in its slot.</summary>
    const float SlotScale = .125f;

    static readonly int revealCollectableTrigger = Animator.Hash("RevealCollectable");
    static readonly int tapObjectTrigger = Animator.Hash("TapObject");
    static readonly int hideObjectTrigger = Animator.Hash("HideObject");
    static readonly int staticIdleTrigger = Animator.Hash("StaticIdle");
    static readonly int inactiveIdleTrigger = Animator.Hash("InactiveIdle");

    /// <summary>Delay between the appearance of a reward and its flight to the row, in seconds.</summary>
    const float CollectionDelay = 3.2f;

    /// <summary>Minimum time between two taps to which the reward reacts, in seconds.</summary>
    const float TapDelay = .3f;

    /// <summary>
    /// Component that determines whether the player is in the scene. It must implement <see cref="IActiveSceneCheck"/>, or be on the same
    /// object as a component that does.
    /// </summary>
    public Component activeSceneCheckObject = null!;

    /// <summary>Number of rewards in a complete row. If 1, there is no celebration. If 0, there is no row either.</summary>
    public int collectableAmount = 3;

    /// <summary>Whether the row of rewards is emptied after the celebration. If false, the rewards return to their slots.</summary>
    public bool loopedCollectableExperience = true;

    public Collectables collectables = new();

    readonly CollectableCelebration celebration;

    // Coroutines that are stopped when the row of rewards is reset.
    readonly List<Coroutine> rewardCoroutines = [];
    Coroutine? goToNextCollectionPosition;
    IActiveSceneCheck activeSceneCheck = null!;
    RewardRow row = null!;
    double nextTapTime;
    bool isRewarding;

    /// <summary>Raised when a reward appears in the middle of the screen.</summary>
    public event Action? OnObjectAppear;

    public event Action? OnObjectTapped;

    /// <summary>Raised when the reward starts to fly to the row of collected rewards.</summary>
    public event Action? OnObjectToTopRow;

    /// <summary>Raised when the row of rewards is complete and the celebration begins.</summary>
    public event Action? OnCelebrationEvent;

    /// <summary>Raised for each reward that disappears at the end of the celebration.</summary>
    public event Action? OnObjectDisappear;

    /// <summary>Raised when a reward has been added to its slot. Not raised for the reward that starts the celebration.</summary>
    public event Action? OnCollectionComplete;

    /// <summary>
    /// Raised when the celebration for a complete row has ended, or when the player leaves during the celebration. If there is no row,
    /// raised when the reward has disappeared.
    /// </summary>
    public event Action? OnCelebrationComplete;

    /// <summary>
    /// Raised when a reward and its celebration have ended, so that the game can continue. Also raised if the player has left the scene.
    /// </summary>
    public event Action? OnRewardEnded;

    public CollectableObject() => celebration = new(this);

    bool IsMovingToRow => goToNextCollectionPosition is { IsRunning: true };

    bool CanReveal
    {
        get
        {
            bool isRowFull = collectableAmount != 0 && row.IsComplete;
            return !IsCelebrating && !IsMovingToRow && !isRowFull;
        }
    }

    public bool IsCelebrating => celebration.IsCelebrating;

    public bool isActiveScene => activeSceneCheck.IsActiveScene;

    /// <summary>Shows the next reward. Has no effect if a reward is already visible or the row is complete.</summary>
    public void RevealCollectableObject()
    {
        if (!CanReveal) return;
        isRewarding = true;
        if (isActiveScene) ShowReward();
        else if (row.HasSlots) EnableCollectedObject();
        else RunUntilReset(HideSingleCollectableObject());
    }

    void ShowReward()
    {
        OnObjectAppear?.Invoke();
        var reward = collectables.CollectableObjectContainer;
        reward.LocalPosition = default;
        reward.LocalScale = Vector3.One;
        reward.Object.IsActive = true;
        collectables.ObjectAnimator.SetTrigger(revealCollectableTrigger);
        collectables.ParticleGroup.Object.IsActive = true;
        if (row.HasSlots) goToNextCollectionPosition = RunUntilReset(GoToNextCollectionPosition());
        else RunUntilReset(ShowSingleCollectableObject());
    }

    /// <summary>Plays the reward's tap animation. Call this when the reward is tapped.</summary>
    public void ObjectTapTrigger()
    {
        if (Time.Now < nextTapTime) return;
        OnObjectTapped?.Invoke();
        nextTapTime = Time.Now + TapDelay;
        collectables.ObjectAnimator.SetTrigger(tapObjectTrigger);
    }

    /// <summary>Shows the row of collected rewards. Call this when the player enters the scene.</summary>
    public void HandleTransitionIn()
    {
        collectables.CollectableObjectCanvas.IsActive = true;
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }

    /// <summary>
    /// Hides the row of rewards. Call this when the player leaves the scene. A reward that is still flying is added to the row immediately.
    /// </summary>
    public void HandleTransitionAway()
    {
        if (IsMovingToRow) EnableCollectedObject();
        if (row.IsComplete) CompleteCelebration();
        collectables.CollectableObjectCanvas.IsActive = false;
    }

    /// <summary>Empties the row of rewards, and stops the animations of all rewards.</summary>
    public void ResetCollectables()
    {
        foreach (var routine in rewardCoroutines) routine.Stop();
        rewardCoroutines.Clear();
        celebration.EndCelebration();
        nextTapTime = 0;
        row.Reset(showsRewards: !loopedCollectableExperience && row.IsComplete);
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }

    /// <summary>Starts a coroutine that is stopped when the row of rewards is reset.</summary>
    internal Coroutine RunUntilReset(IEnumerator<Wait> steps)
    {
        rewardCoroutines.RemoveAll(static routine => !routine.IsRunning);
        var routine = RunCoroutine(steps);
        rewardCoroutines.Add(routine);
        return routine;
    }

    internal void RaiseCelebration() => OnCelebrationEvent?.Invoke();

    internal void RaiseDisappearance() => OnObjectDisappear?.Invoke();

    /// <summary>Ends the celebration for a complete row of rewards, and resets the row.</summary>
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

    void EndReward()
    {
        if (!isRewarding) return;
        isRewarding = false;
        OnRewardEnded?.Invoke();
    }

    IEnumerator<Wait> GoToNextCollectionPosition()
    {
        yield return Wait.Seconds(CollectionDelay);
        if (isActiveScene)
        {
            OnObjectToTopRow?.Invoke();
            collectables.ObjectAnimator.SetTrigger(staticIdleTrigger);
            var reward = collectables.CollectableObjectContainer;
            reward.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
            Vector3 start = reward.Position;
            Vector3 target = row.NextSlotPosition;
            yield return Over(1, t =>
            {
                reward.Position = Vector3.Lerp(start, target, t);
                reward.LocalScale = new(float.Lerp(1, SlotScale, t));
            }, asLongAs: () => isActiveScene);
        }
        EnableCollectedObject();
    }

    // Adds the reward to its slot, even if it has not arrived there yet.
    void EnableCollectedObject()
    {
        if (IsCelebrating) return;
        goToNextCollectionPosition?.Stop();
        collectables.ObjectAnimator.SetTrigger(inactiveIdleTrigger);
        HideReward();
        if (!row.HasSlots) return;
        row.FillNextSlot();
        bool startsCelebration = collectableAmount != 1 && row.IsComplete;
        if (startsCelebration)
        {
            celebration.StartCelebration();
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
        collectables.ObjectAnimator.SetTrigger(hideObjectTrigger);
        yield return Wait.Seconds(collectables.GetClipWithNameThatContains("HideObject")?.Length ?? 0);
        // The reward must be hidden, because it would block touches even while it is invisible.
        HideReward();
        OnCelebrationComplete?.Invoke();
        EndReward();
    }

    void HideReward()
    {
        collectables.ParticleGroup.Object.IsActive = false;
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }
}
