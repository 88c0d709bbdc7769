namespace Mobbi;

/// <summary>
/// The reward for something that a child has done. It appears in the middle of the screen, can be tapped, and flies into a row that counts.
/// When the row is full, all that it holds comes out and dances.
/// </summary>
public class CollectableObject : Component
{
    const float SlotWidth = 300, RowHeight = 100;

    /// <summary>Size of the reward in its slot.</summary>
    const float SlotScale = .125f;

    static readonly int revealCollectableTrigger = Animator.Hash("RevealCollectable"), tapObjectTrigger = Animator.Hash("TapObject"),
        hideObjectTrigger = Animator.Hash("HideObject"), staticIdleTrigger = Animator.Hash("StaticIdle"),
        inactiveIdleTrigger = Animator.Hash("InactiveIdle");

    /// <summary>Seconds that the reward stays in the middle, and until it can be tapped again.</summary>
    const float CollectionDelay = 3.2f, TapDelay = .3f;

    /// <summary>Knows whether the child is here: the sub-scene's data, or its controller.</summary>
    public Component activeSceneCheckObject = null!;

    /// <summary>How many fill the row. A row of one does not dance; without a row the reward only shows itself.</summary>
    public int collectableAmount = 3;

    /// <summary>The row is empty again after the dance; if not, all that danced comes back and stays.</summary>
    public bool loopedCollectableExperience = true;

    public Collectables collectables = new();

    readonly CollectableDance dance;

    // Ends when the row is emptied.
    readonly List<Coroutine> running = [];
    Coroutine? goToNextCollectionPosition;
    IActiveSceneCheck activeSceneCheck = null!;
    int collectableCount;
    double tappableFrom;
    bool isRewarding;

    /// <summary>A reward appears.</summary>
    public event Action? OnObjectAppear;

    public event Action? OnObjectTapped;

    /// <summary>It sets out for the row.</summary>
    public event Action? OnObjectToTopRow;

    /// <summary>The row is full, and the dance begins.</summary>
    public event Action? OnCelebrationEvent;

    /// <summary>Raised for each one that leaves the dance.</summary>
    public event Action? OnObjectDisappear;

    /// <summary>A reward is in its slot, and others are still to come.</summary>
    public event Action? OnCollectionComplete;

    /// <summary>The dance is over, or the child has left it. Without a row: the reward has gone.</summary>
    public event Action? OnCelebrationComplete;

    /// <summary>
    /// All that a reward has set off is over, be it the last of its row or not, and also if the child has left: play can go on.
    /// </summary>
    public event Action? OnRewardOver;

    public CollectableObject() => dance = new(this);

    public bool IsCelebrating => dance.IsCelebrating;

    public bool isActiveScene => activeSceneCheck.IsActiveScene;

    /// <summary>Shows the next reward, unless there is one already or the row is full.</summary>
    public void RevealCollectableObject()
    {
        if (IsCelebrating || goToNextCollectionPosition is { IsRunning: true }) return;
        if (collectableAmount != 0 && collectableCount >= collectableAmount) return;
        isRewarding = true;
        if (!isActiveScene)
        {
            if (collectableAmount < 1) Begin(HideSingleCollectableObject());
            else EnableCollectedObject();
            return;
        }
        OnObjectAppear?.Invoke();
        var reward = collectables.CollectableObjectContainer;
        reward.LocalPosition = default;
        reward.LocalScale = Vector3.One;
        reward.Object.IsActive = true;
        collectables.ObjectAnimator.SetTrigger(revealCollectableTrigger);
        collectables.ParticleGroup.Object.IsActive = true;
        if (collectableAmount < 1) Begin(ShowSingleCollectableObject());
        else goToNextCollectionPosition = Begin(GoToNextCollectionPosition());
    }

    /// <summary>For whatever hears the taps on the reward.</summary>
    public void ObjectTapTrigger()
    {
        if (Time.Now < tappableFrom) return;
        OnObjectTapped?.Invoke();
        tappableFrom = Time.Now + TapDelay;
        collectables.ObjectAnimator.SetTrigger(tapObjectTrigger);
    }

    /// <summary>The child comes.</summary>
    public void HandleTransitionIn()
    {
        collectables.CollectableObjectCanvas.IsActive = true;
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }

    /// <summary>The child goes: nothing that was earned is lost.</summary>
    public void HandleTransitionAway()
    {
        if (goToNextCollectionPosition is { IsRunning: true }) EnableCollectedObject();
        if (collectableCount >= collectableAmount) Complete();
        collectables.CollectableObjectCanvas.IsActive = false;
    }

    /// <summary>Empties the row, and ends whatever is on its way there or dancing.</summary>
    public void ResetCollectables()
    {
        foreach (var routine in running) routine.Stop();
        running.Clear();
        dance.End();
        tappableFrom = 0;
        bool stays = !loopedCollectableExperience && collectableCount >= collectableAmount;
        foreach (var icon in collectables.CollectedObjects)
        {
            icon.SetLocal(default, Quaternion.Identity, Vector3.One);
            icon.Object.IsActive = stays;
        }
        foreach (var particles in collectables.CollectedObjectsParticles)
        {
            particles.Object.IsActive = false;
            particles.Rate = 0;
        }
        collectableCount = 0;
        collectables.CollectableObjectContainer.Object.IsActive = false;
    }

    /// <summary>Runs until the row is emptied.</summary>
    internal Coroutine Begin(IEnumerator<Wait> steps)
    {
        running.RemoveAll(static routine => !routine.IsRunning);
        var routine = Run(steps);
        running.Add(routine);
        return routine;
    }

    internal void TellCelebration() => OnCelebrationEvent?.Invoke();

    internal void TellDisappearance() => OnObjectDisappear?.Invoke();

    /// <summary>The dance is over.</summary>
    internal void Complete()
    {
        OnCelebrationComplete?.Invoke();
        ResetCollectables();
    }

    protected override void OnCreated()
    {
        OnCollectionComplete += EndReward;
        OnCelebrationComplete += EndReward;
        collectables.CollectableObjectCanvas.IsActive = false;
        activeSceneCheck = activeSceneCheckObject as IActiveSceneCheck ?? activeSceneCheckObject.Require<IActiveSceneCheck>();
    }

    protected override void OnStarted()
    {
        collectables.CollectionPositionLayoutGroup.Size = new(collectableAmount * SlotWidth, RowHeight);
        for (int i = collectables.CollectionPositions.Length - 1; i >= collectableAmount; i--)
            collectables.CollectionPositions[i].Object.IsActive = false;
        ResetCollectables();
    }

    protected override void OnDestroyed() => ResetCollectables();

    void EndReward()
    {
        if (!isRewarding) return;
        isRewarding = false;
        OnRewardOver?.Invoke();
    }

    IEnumerator<Wait> GoToNextCollectionPosition()
    {
        yield return Wait.Seconds(CollectionDelay);
        if (isActiveScene)
        {
            OnObjectToTopRow?.Invoke();
            collectables.ObjectAnimator.SetTrigger(staticIdleTrigger);
            var reward = collectables.CollectableObjectContainer;
            reward.SetLocal(default, Quaternion.Identity, Vector3.One);
            Vector3 start = reward.Position, target = collectables.CollectionPositions[collectableCount].Position;
            yield return Over(1, share =>
            {
                reward.Position = Vector3.Lerp(start, target, share);
                reward.LocalScale = new(float.Lerp(1, SlotScale, share));
            }, asLongAs: () => isActiveScene);
        }
        EnableCollectedObject();
    }

    // It has landed in its slot, whether it has flown there or not.
    void EnableCollectedObject()
    {
        if (IsCelebrating) return;
        goToNextCollectionPosition?.Stop();
        collectables.ObjectAnimator.SetTrigger(inactiveIdleTrigger);
        PutAway();
        if (collectableAmount < 1) return;
        collectables.CollectedObjects[collectableCount++].Object.IsActive = true;
        if (collectableAmount == 1 || collectableCount < collectableAmount) OnCollectionComplete?.Invoke();
        else dance.Begin();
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
        // Unseen, it would still be in the way of fingers.
        PutAway();
        OnCelebrationComplete?.Invoke();
    }

    void PutAway() => collectables.CollectableObjectContainer.Object.IsActive = collectables.ParticleGroup.Object.IsActive = false;
}
