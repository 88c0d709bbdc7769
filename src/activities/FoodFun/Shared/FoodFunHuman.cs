namespace Mobbi.FoodFun;

/// <summary>Base class for people in the park and the café, who can hold food.</summary>
public abstract class FoodFunHuman : ComplexCharacter
{
    protected static readonly int liftUpItemStateHash = Animator.Hash("LiftUpItem");

    /// <summary>Sound of the character starting to lift an item.</summary>
    public SoundClip? effortBeginClip;

    /// <summary>Sound of the character finishing lifting an item.</summary>
    public SoundClip? effortEndClip;

    /// <summary>Crumbs that fly while the character is eating. Null for characters who never eat.</summary>
    public EatingParticles? eatingParticles;

    // Token of the character's current bite, until it has been swallowed or another task has interrupted it.
    GenerationCounter.Generation? currentBite;

    public bool HasEmptyHands => ItemHoldParent is not { Children.Count: > 0 };

    /// <summary>Whether the character is lifting an item from under the counter.</summary>
    public bool IsLifting => animator.IsInState(liftUpItemStateHash);

    /// <summary>
    /// Whether the character is still chewing a bite. Taps are ignored during this time, because they would start the same bite again.
    /// </summary>
    public bool IsChewing => currentBite is { IsCurrent: true };

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.ClipEventReached += HandleClipEvent;
        RegisterAsHolder();
    }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        // Compensates for the scale of the character, so that the item keeps its size.
        float inverseScale = 1 / Transform.LocalScale.X;
        holdableItem.Transform.LocalScale = new(inverseScale);
        holdableItem.Transform.LocalPosition *= inverseScale;
    }

    public void BurstEatingParticles(int amount) => eatingParticles?.Burst(amount, forceMagnitude: 3);

    public virtual void PlayEffortBeginAudio() => PlayOnce(effortBeginClip);

    public virtual void PlayEffortEndAudio() => PlayOnce(effortEndClip);

    /// <summary>Makes the character wave at the camera, or rock the item in their hands if these are full.</summary>
    protected void WaveAtCamera() => WaveAt(Camera.GetCameraOf(this).Transform);

    internal void LookAtCamera(float seconds) =>
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, seconds, overrideCurrent: true);

    /// <summary>Starts a bite, which replaces the character's current task.</summary>
    /// <returns>Token that shows whether the bite has been interrupted.</returns>
    internal GenerationCounter.Generation StartBite()
    {
        var bite = taskGeneration.StartNew();
        currentBite = bite;
        return bite;
    }

    internal void EndBite() => currentBite = null;

    /// <summary>Waits until a condition is met or another task starts.</summary>
    protected static Wait WaitUntil(Func<bool> condition, GenerationCounter.Generation task) =>
        Wait.Until(() => !task.IsCurrent || condition());

    /// <summary>Waits until the character starts to lift an item or another task starts.</summary>
    protected Wait WaitUntilLiftBegins(GenerationCounter.Generation task) =>
        WaitUntil(() => IsLifting && animator.GetProgress() >= .1f, task);

    /// <summary>Waits until the lifting animation reaches a given progress or another task starts.</summary>
    /// <param name="progress">Animation progress from 0 to 1.</param>
    protected Wait WaitForLift(float progress, GenerationCounter.Generation task) =>
        WaitUntil(() => !IsLifting || animator.GetProgress() >= progress, task);

    protected virtual void HandleClipEvent(ClipEvent clipEvent)
    {
        switch (clipEvent.Name)
        {
            case HandClips.Chew: BurstEatingParticles((int)clipEvent.Number); break;
            case HandClips.Grab: PlayEffortBeginAudio(); break;
            case FoodAnimators.EffortEnd: PlayEffortEndAudio(); break;
        }
    }

    /// <summary>Override this to register the character as a food holder. Called when the character starts.</summary>
    protected virtual void RegisterAsHolder() { }

    /// <summary>Override this to undo <see cref="RegisterAsHolder"/>. Called when the character is destroyed.</summary>
    protected virtual void UnregisterAsHolder() { }

    protected override void OnDestroyed()
    {
        UnregisterAsHolder();
        base.OnDestroyed();
    }
}
