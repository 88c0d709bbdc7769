namespace Mobbi.FoodFun;

/// <summary>Somebody in the park or at the café who takes food into the hands.</summary>
public abstract class FoodFunHuman : ComplexCharacter
{
    protected static readonly int liftUpItemStateHash = Animator.Hash("LiftUpItem");

    public SoundClip? effortBeginClip;
    public SoundClip? effortEndClip;

    /// <summary>None for those who never eat.</summary>
    public EatingParticles? eatingParticles;

    // What is being chewed, until it is swallowed or he does something else.
    RunToken.RunOf? bite;

    public bool HasEmptyHands => ItemHoldParent is not { Children.Count: > 0 };

    /// <summary>Bends down for something under the counter, or heaves it up.</summary>
    public bool IsLifting => animator.IsInState(liftUpItemStateHash);

    /// <summary>An impatient child taps on, and would have him begin the same bite again and again.</summary>
    public bool IsChewing => bite is { IsNewest: true };

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        // As large as it is anywhere else, whoever has it.
        float size = 1 / Transform.LocalScale.X;
        holdableItem.Transform.LocalScale = new(size);
        holdableItem.Transform.LocalPosition *= size;
    }

    public void BurstEatingParticles(int amount) => eatingParticles?.Burst(amount, 3);

    public virtual void PlayEffortBeginAudio() => PlayOnce(effortBeginClip);

    public virtual void PlayEffortEndAudio() => PlayOnce(effortEndClip);

    /// <summary>With full hands they rock what they hold.</summary>
    protected void WaveAtCamera() => WaveAt(Camera.For(this).Transform);

    protected void LookAtCamera(float seconds) => SetTemporaryObjectOfInterest(Camera.For(this).Transform, seconds, true);

    /// <summary>Takes a bite, which ends whatever went before.</summary>
    /// <returns>What is no longer the newest run if he never got to swallow it.</returns>
    protected RunToken.RunOf Bite() => (bite = tasks.Next()).Value;

    protected void Swallow() => bite = null;

    /// <summary>Until the lift that has been asked for is so far, or until something newer has taken over.</summary>
    protected Wait WaitForLift(float progress, RunToken.RunOf run, bool hasBegun = true) =>
        Wait.Until(() => !run.IsNewest || (IsLifting ? animator.Progress() >= progress : hasBegun));

    protected virtual void HandleClipEvent(ClipEvent mark)
    {
        switch (mark.Name)
        {
            case HandClips.Chew: BurstEatingParticles((int)mark.Number); break;
            case HandClips.Grab: PlayEffortBeginAudio(); break;
            case FoodMoves.EffortEnd: PlayEffortEndAudio(); break;
        }
    }

    /// <summary>From now on it may be given things.</summary>
    protected virtual void Register() { }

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
