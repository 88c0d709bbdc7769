using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// Base class for guests: figures that make cameo appearances. A guest enters the scene, stays for a while so that the player can interact
/// with it, leaves, and returns later.
/// </summary>
/// <example section="Characters" seen="FireRescue/Tower">Derive from it</example>
public abstract class AbstractCameoTottle : MobbiTottle
{
    /// <summary>
    /// Time until the guest calls <see cref="OnTimeout"/>, in seconds. Starts when the guest is ready, and again with each call of
    /// <see cref="ResetTimeout"/>.
    /// </summary>
    public float timeoutPeriod = 8;

    /// <summary>
    /// Called when <see cref="timeoutPeriod"/> has passed without a call of <see cref="ResetTimeout"/>. Usually makes the guest leave.
    /// </summary>
    public Action<AbstractCameoTottle>? OnTimeout;

    Stage stage;
    Coroutine? timeout;

    enum Stage
    {
        Away,
        Entering,
        Ready,
        Exiting,
    }

    /// <summary>Whether the guest has arrived and reacts to touches.</summary>
    public bool IsReadyToInteract => stage == Stage.Ready;

    public bool IsEntering => stage == Stage.Entering;

    public bool IsExiting => stage == Stage.Exiting;

    public bool IsTransitioning => IsEntering || IsExiting;

    /// <summary>Shows the guest, and makes it walk into the scene.</summary>
    /// <param name="entrancePoint">Destination of the guest. If it is an attach point, the guest attaches to it.</param>
    public void EnterScene(Transform entrancePoint, bool doRun)
    {
        stage = Stage.Entering;
        IsTouchable = false;
        Object.IsActive = true;
        WhenIdle(entrancePoint.Get<AttachPoint>() is { } point
            ? () => SeekAttachPoint(point, stoppingDistance: 0, doRun, FinishEntering)
            : () => Seek(entrancePoint, stoppingDistance: 0, doRun, FinishEntering));
    }

    void FinishEntering() => WhenIdle(() =>
    {
        // The guest may have started to leave at the moment of its arrival.
        if (IsEntering) HandleArrived();
    });

    /// <summary>
    /// Called when the guest has arrived. Makes it react to touches. Override this to delay <see cref="BecomeReady"/>, for example until
    /// the guest has greeted the player.
    /// </summary>
    protected virtual void HandleArrived() => BecomeReady();

    /// <summary>
    /// Makes the guest react to touches, and starts the countdown to <see cref="OnTimeout"/>. Has no effect if the guest is already
    /// leaving.
    /// </summary>
    protected void BecomeReady()
    {
        if (!IsEntering) return;
        stage = Stage.Ready;
        IsTouchable = true;
        ResetTimeout();
        WhenReadyToInteract();
    }

    /// <summary>Called when the guest starts to react to touches.</summary>
    protected abstract void WhenReadyToInteract();

    /// <summary>Restarts the countdown after which the guest calls <see cref="OnTimeout"/>.</summary>
    public void ResetTimeout() => After(ref timeout, timeoutPeriod, HandleTimeout);

    // A guest does not leave while the player holds it.
    void HandleTimeout()
    {
        if (IsDragging) ResetTimeout();
        else OnTimeout?.Invoke(this);
    }

    public void StopTimeout() => timeout?.Stop();

    /// <summary>Makes the guest walk to an exit and disappear. Has no effect if it is already leaving.</summary>
    /// <param name="immediate">Whether to interrupt what the guest is doing. If false, it leaves when it is idle.</param>
    public virtual void ExitScene(Transform exitPoint, bool doRun, bool immediate)
    {
        if (!Object.IsActiveInHierarchy || IsExiting) return;
        StopTimeout();
        stage = Stage.Exiting;
        IsTouchable = false;
        if (immediate) TrySetState(new IdleState());
        WhenIdle(() => WalkToExit(exitPoint, doRun));
    }

    void WalkToExit(Transform exitPoint, bool doRun)
    {
        // The guest may have entered the scene again before it was idle.
        if (!IsExiting) return;
        if (IsAttached || IsInAir) GetDown();
        // Fails if an earlier action of WhenIdle has already given the guest another task.
        else if (Seek(exitPoint, stoppingDistance: 0, doRun, ResetCameo)) return;
        // Tries again in the next frame, because WhenIdle may call back immediately, which would cause an endless recursion.
        NextFrame(() => WhenIdle(() => WalkToExit(exitPoint, doRun)));
    }

    // Brings the guest to the ground: a seated guest gets up, and a guest in the air falls.
    void GetDown()
    {
        Detach();
        TrySetState(IsInAir ? new FallingState(FacingCamera) : new IdleState());
    }

    /// <summary>Hides the guest until it enters the scene again.</summary>
    public void ResetCameo()
    {
        // Without this, a guest that was deactivated during its exit would continue to walk out on its next visit.
        ResetToIdle();
        stage = Stage.Away;
        IsTouchable = false;
        Object.IsActive = false;
    }

    public override bool CanEnterState(ITottleState? state) => Object.IsActiveInHierarchy && base.CanEnterState(state);
}
