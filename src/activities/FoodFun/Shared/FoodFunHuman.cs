namespace Mobbi.FoodFun;

/// <summary>Base class for the people in the park and the café, who can take food into their hands.</summary>
public abstract class FoodFunHuman : ComplexCharacter
{
    protected static readonly int liftUpItemStateHash = Animator.Hash("LiftUpItem");

    /// <summary>Played when the character starts to lift something.</summary>
    public SoundClip? effortBeginClip;

    /// <summary>Played when the character has lifted something.</summary>
    public SoundClip? effortEndClip;

    /// <summary>Crumbs that appear when the character eats. Null for characters who never eat.</summary>
    public EatingParticles? eatingParticles;

    // The current bite, until it is swallowed or interrupted by another task.
    RunToken.RunOf? bite;

    public bool HasEmptyHands => ItemHoldParent is not { Children.Count: > 0 };

    /// <summary>Whether the character is taking something from below the counter.</summary>
    public bool IsLifting => animator.IsInState(liftUpItemStateHash);

    /// <summary>
    /// Whether the character has taken a bite and not swallowed it yet. While this is true, taps are ignored, because they would start the
    /// same bite again.
    /// </summary>
    public bool IsChewing => bite is { IsNewest: true };

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        // The item keeps its size, regardless of the scale of the character.
        float size = 1 / Transform.LocalScale.X;
        holdableItem.Transform.LocalScale = new(size);
        holdableItem.Transform.LocalPosition *= size;
    }

    public void BurstEatingParticles(int amount) => eatingParticles?.Burst(amount, 3);

    public virtual void PlayEffortBeginAudio() => PlayOnce(effortBeginClip);

    public virtual void PlayEffortEndAudio() => PlayOnce(effortEndClip);

    /// <summary>Waves at the camera. A character with full hands rocks the item instead.</summary>
    protected void WaveAtCamera() => WaveAt(Camera.For(this).Transform);

    protected void LookAtCamera(float seconds) => SetTemporaryObjectOfInterest(Camera.For(this).Transform, seconds, true);

    /// <summary>Starts a bite, which ends the current task.</summary>
    /// <returns>The run of the bite. It is no longer the newest run if the bite was interrupted.</returns>
    protected RunToken.RunOf Bite()
    {
        var run = tasks.Next();
        bite = run;
        return run;
    }

    protected void Swallow() => bite = null;

    /// <summary>Waits until the lift animation has reached a progress, or until another task has started.</summary>
    /// <param name="progress">From 0 to 1.</param>
    /// <param name="hasBegun">Whether the animation has already started. If so, the wait also ends when the animation is over.</param>
    protected Wait WaitForLift(float progress, RunToken.RunOf run, bool hasBegun = true) =>
        Wait.Until(() => !run.IsNewest || (IsLifting ? animator.Progress() >= progress : hasBegun));

    protected virtual void HandleClipEvent(ClipEvent clipEvent)
    {
        switch (clipEvent.Name)
        {
            case HandClips.Chew: BurstEatingParticles((int)clipEvent.Number); break;
            case HandClips.Grab: PlayEffortBeginAudio(); break;
            case FoodMoves.EffortEnd: PlayEffortEndAudio(); break;
        }
    }

    /// <summary>Called when the character starts. Override to register it as a holder of food.</summary>
    protected virtual void Register() { }

    /// <summary>Called when the character is destroyed. Override to undo <see cref="Register"/>.</summary>
    protected virtual void Unregister() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.ClipEventReached += HandleClipEvent;
        Register();
    }

    protected override void OnDestroyed()
    {
        Unregister();
        base.OnDestroyed();
    }
}
