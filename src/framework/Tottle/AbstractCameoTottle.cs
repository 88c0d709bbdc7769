using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>A guest: walks in, has time for children for a while, walks out and is gone until the next time.</summary>
/// <example when="Meets people and animals" seen="FireRescue/Tower">Derive from `AbstractCameoTottle`</example>
public abstract class AbstractCameoTottle : MobbiTottle
{
    /// <summary>Seconds that the guest waits for somebody to play with.</summary>
    public float timeoutPeriod = 8;

    /// <summary>The time is up. Whoever listens decides what that means.</summary>
    public Action<AbstractCameoTottle>? OnTimeout;

    Stage stage;
    Coroutine? timeout;

    /// <summary>How far the guest has come with the visit.</summary>
    enum Stage
    {
        Away,
        Entering,
        Ready,
        Exiting,
    }

    /// <summary>It has arrived, and can be touched.</summary>
    public bool IsReadyToInteract => stage == Stage.Ready;

    public bool IsEntering => stage == Stage.Entering;

    public bool IsExiting => stage == Stage.Exiting;

    public bool IsTransitioning => IsEntering || IsExiting;

    /// <param name="entrancePoint">If it is a seat or the like, the guest takes it.</param>
    public void EnterScene(Transform entrancePoint, bool doRun)
    {
        stage = Stage.Entering;
        IsTouchable = false;
        Object.IsActive = true;
        if (entrancePoint.Get<AttachPoint>() is { } point) WhenIdle(() => EnterToAttachPoint(point, doRun));
        else WhenIdle(() => EnterToTransform(entrancePoint, doRun));
    }

    /// <summary>Sends the guest out, unless it is on its way already.</summary>
    /// <param name="immediate">Whatever it is doing.</param>
    public virtual void ExitScene(Transform exitPoint, bool doRun, bool immediate)
    {
        if (!Object.IsActiveInHierarchy || IsExiting) return;
        StopTimeout();
        stage = Stage.Exiting;
        IsTouchable = false;
        if (immediate) TrySetState(new IdleState());
        WhenIdle(() => Leave(exitPoint, doRun));
    }

    /// <summary>Puts the guest away.</summary>
    public void ResetCameo()
    {
        // Put away on its way out, it would go on with that when it comes the next time.
        Rest();
        stage = Stage.Away;
        IsTouchable = false;
        Object.IsActive = false;
    }

    /// <summary>Gives it all its time again.</summary>
    public void ResetTimeout() => After(ref timeout, timeoutPeriod, () => OnTimeout?.Invoke(this));

    public void StopTimeout() => timeout?.Stop();

    public override bool CanEnterState(ITottleState? state) => Object.IsActiveInHierarchy && base.CanEnterState(state);

    /// <summary>What it does as soon as it can be touched.</summary>
    protected abstract void WhenReadyToInteract();

    /// <summary>It has come in. Whoever greets first is ready when that is done.</summary>
    protected virtual void HandleArrived() => BecomeReady();

    /// <summary>Unless it has been sent out meanwhile.</summary>
    protected void BecomeReady()
    {
        if (!IsEntering) return;
        stage = Stage.Ready;
        IsTouchable = true;
        ResetTimeout();
        WhenReadyToInteract();
    }

    void EnterToAttachPoint(AttachPoint point, bool doRun) => SeekAttachPoint(point, 0, doRun, Arrive);

    void EnterToTransform(Transform target, bool doRun) => Seek(target, 0, doRun, Arrive);

    void Arrive() => WhenIdle(Settle);

    // It may have been sent out in the very moment in which it came.
    void Settle()
    {
        if (IsEntering) HandleArrived();
    }

    void Leave(Transform exitPoint, bool doRun)
    {
        // On a seat or in the air it cannot walk: it gets off or falls first.
        if (IsAttached || IsInAir)
        {
            Detach();
            TrySetState(IsInAir ? new FallingState(FacingCamera) : new IdleState());
        }
        // It does not walk if an earlier call of WhenIdle has given it something else to do.
        else if (Seek(exitPoint, 0, doRun, ResetCameo)) return;
        // Tries again, but in the next frame: in this one WhenIdle would call back at once, idle or not, and never come to an end.
        NextFrame(() => WhenIdle(() => Leave(exitPoint, doRun)));
    }
}
