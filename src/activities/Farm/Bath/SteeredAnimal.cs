using static Mobbi.Farm.BathTimeController;
using static Mobbi.SteeredAgent;

namespace Mobbi.Farm;

/// <summary>
/// Base class for animals with steering behaviours: they wander, run, flee, jump and turn to the camera unless the player is dragging them.
/// </summary>
public abstract class SteeredAnimal : Animal
{
    /// <summary>Height of the animal's jump over normalised time (0 to 1).</summary>
    public KeyframeCurve jumpCurve = new((0, 0), (.25f, .8f), (.5f, 1.1f), (.75f, .8f), (1, 0));

    readonly AnimalJump jump;
    Coroutine? steering;
    Coroutine? facing;
    Coroutine? waiting;
    SteeredAgent agent = null!;
    bool isSteering;

    protected SteeredAnimal() => jump = new(this);

    /// <summary>Id of the voice clip for the animal's call.</summary>
    public abstract string VoiceId { get; }

    /// <summary>Timing of the animal's dive into mud or water.</summary>
    public abstract JumpTiming Dive { get; }

    /// <summary>Timing of the animal's hop to anywhere other than mud or water.</summary>
    public abstract JumpTiming Hop { get; }

    public bool IsJumping => jump.IsInProgress;

    public bool IsPerformingAction => IsJumping || isSteering;

    public bool IsInScreenBounds =>
        Transform.Position.X > ScreenLeftPosition(Transform).X && Transform.Position.X < ScreenRightPosition(Transform).X;

    protected static BathTimeController Bath => BathTimeController.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        agent = this.Require<SteeredAgent>();
        walkMaxSpeed = 3;
        Bath.SubscribeToSounds(this.Require<AnimationEventHandler>());
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        HandleActionsCancelled();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        StopAgentBehavior();
        jump.Stop();
    }

    public void Wander(float time, Action callback)
    {
        SetUp(SteeringBehavior.Wander, isRunning: false, ignoreBounds: false);
        agent.TurnSpeed = 5;
        Restart(ref steering, Steer(elapsed => elapsed < time, callback));
    }

    public void WalkToTarget(Transform target, float stoppingDistance, bool ignoreBounds, Action callback) =>
        Seek(target, stoppingDistance, isRunning: false, ignoreBounds, callback);

    public void RunToTarget(Transform target, float stoppingDistance, bool ignoreBounds, Action callback) =>
        Seek(target, stoppingDistance, isRunning: true, ignoreBounds, callback);

    void Seek(Transform target, float stoppingDistance, bool isRunning, bool ignoreBounds, Action callback)
    {
        SetUp(SteeringBehavior.Seek, isRunning, ignoreBounds);
        agent.SeekTarget = target;
        Restart(ref steering, Steer(_ => Vector3.Distance(Transform.Position, target.Position) > stoppingDistance, callback));
    }

    public void FleeFromTarget(Transform target, float time, bool ignoreBounds, Action callback)
    {
        PlayVoice();
        SetUp(SteeringBehavior.Flee, isRunning: true, ignoreBounds);
        agent.FleeTarget = target;
        Restart(ref steering, Steer(elapsed => elapsed < time, callback));
    }

    void SetUp(SteeringBehavior behavior, bool isRunning, bool ignoreBounds)
    {
        const float AgentRunSpeed = 4, AgentWalkSpeed = 2, AgentTurnSpeed = 10;
        const float RunAnimationSpeed = 5, WalkAnimationSpeed = 3;
        facing?.Stop();
        agent.Behavior = behavior;
        agent.MaxSpeed = isRunning ? AgentRunSpeed : AgentWalkSpeed;
        agent.TurnSpeed = AgentTurnSpeed;
        agent.IgnoreBounds = ignoreBounds || IsReturningToYard();
        agent.ResetVelocityAndPosition(Transform.Forward * .1f, Transform.Position);
        CurrentWalkSpeed = isRunning ? RunAnimationSpeed : WalkAnimationSpeed;

        // With bounds, an animal outside the yard would jump to the edge of the yard.
        bool IsReturningToYard() => behavior == SteeringBehavior.Seek && !agent.Bounds!.Contains(Transform.Position);
    }

    /// <summary>Coroutine that steers the animal until a condition becomes false, and then calls back.</summary>
    /// <param name="shouldContinue">Returns whether to continue, given the elapsed time in seconds.</param>
    /// <param name="callback">Called when the steering ends.</param>
    IEnumerator<Wait> Steer(Func<float, bool> shouldContinue, Action callback)
    {
        isSteering = true;
        for (float elapsed = 0; shouldContinue(elapsed); elapsed += Time.Delta)
        {
            agent.UpdateBehavior();
            yield return Wait.NextFrame;
        }

        StopAgentBehavior();
        callback();
    }

    /// <summary>Stops the animal's walking, running or turning. Does not stop a jump.</summary>
    public void StopAgentBehavior()
    {
        CoroutineExtensions.Stop(steering, facing);
        isSteering = false;
        CurrentWalkSpeed = 0;
    }

    public void JumpTo(Transform point, float heightMultiplier, Action? callback = null)
    {
        PlayVoice();
        LeaveSeat();
        jump.HopTo(point, heightMultiplier, callback);
    }

    /// <summary>Makes the animal dive into mud or water.</summary>
    /// <param name="point">Landing point.</param>
    /// <param name="callback">Called after the landing.</param>
    public void JumpInMudOrWater(Transform point, Action callback)
    {
        PlayVoice();
        jump.DiveTo(point, callback);
    }

    /// <summary>Runs a callback as soon as the animal is idle. Replaces any callback that is still waiting.</summary>
    public void WhenIdle(Action callback) => Restart(ref waiting, WaitForIdleRoutine(callback));

    IEnumerator<Wait> WaitForIdleRoutine(Action callback)
    {
        while (!IsIdle() || IsJumping) yield return Wait.NextFrame;
        callback();
    }

    public void TurnToCamera() => Restart(ref facing, TurnToCameraRoutine());

    IEnumerator<Wait> TurnToCameraRoutine()
    {
        var eye = Camera.GetCameraOf(this).Transform;
        var offset = (eye.Position - Transform.Position).With(y: 0);
        if (Angle.Between(Transform.Forward.With(y: 0), offset) < 45) yield break;

        animator.SetTrigger("DoJump2");
        yield return Wait.Seconds(.35f);
        PlayVoice();
        Bath.PlaySFX(AudioId.AnimalJump);
        var from = Transform.Rotation;
        var to = Angle.LookRotation(offset);
        yield return Over(.25f, t => Transform.Rotation = Blend.Lerp(from, to, Easing.Quadratic.In(t)));
        ResetNeckRotations();
        SetTemporaryObjectOfInterest(eye, timeOut: 2, overrideCurrent: true);
    }

    public void PlayVoice() => Bath.PlayVO(VoiceId);
}
