namespace Mobbi.RescueAdventure;

/// <summary>
/// Police bike in the lane beside the fire engine. It rides alongside a fast fire engine, and overtakes a slow one. It falls back when its
/// rider is soaked with water.
/// </summary>
public sealed class PoliceBike : Component, IPointerClick
{
    public enum PoliceBikeState { Waiting, Entering, Driving, Leaving }

    /// <summary>Maximum speed of the police bike relative to the screen, in units per second.</summary>
    const float TopSpeed = 3;

    /// <summary>Speed multiplier of the police bike while overtaking.</summary>
    const float OvertakingFactor = 2;

    /// <summary>How long the police bike rides beside the fire engine, in seconds.</summary>
    const float RideAlongTime = 3;

    /// <summary>Minimum delay before the police bike first appears, in seconds.</summary>
    const float FirstWaitTime = 3;

    /// <summary>Minimum delay between appearances of the police bike, in seconds.</summary>
    const float DefaultWaitTime = 2;

    /// <summary>Trip progress of the fire engine after which the police bike no longer appears, from 0 to 1.</summary>
    const float MaxTripProgress = .85f;

    /// <summary>
    /// Speed of the fire engine below which the police bike overtakes it, in the unit of <see cref="FireTruck.CurrentSpeed"/>.
    /// </summary>
    const float OvertakingSpeed = 1.5f;

    /// <summary>Distance from the screen edge at which the police bike is fully off-screen, in units.</summary>
    const float OffscreenMargin = 4;

    public FireTruckSceneController game = null!;

    /// <summary>Police bike with its rider. Inactive while it waits off-screen.</summary>
    public SceneObject bikeChild = null!;

    public Animator animator = null!;

    public Human policeman = null!;

    /// <summary>Target position of the police bike beside the fire engine.</summary>
    public Transform arrivePosition = null!;

    /// <summary>Particle system of the water splashing on the rider.</summary>
    public ParticleSystem splash = null!;

    public SoundSource aSourceOneShotMan = null!;
    public SoundSource aSourceLoopBike = null!;
    public SoundSource aSourceOneShotBike = null!;

    public SoundClip revClip = null!;
    public SoundClip greetingClip = null!;
    public SoundClip cheerClip = null!;

    public SoundClip[] policemanHitByWaterSounds = [];

    readonly Weaving weaving = new();
    readonly RiderSoaking soaking;
    Coroutine? moving;

    /// <summary>How long the police bike has been riding beside the fire engine, in seconds.</summary>
    float rideAlongTime;

    /// <summary>Minimum delay before the next appearance of the police bike, in seconds.</summary>
    float waitTime = FirstWaitTime;
    float timeSinceExit;

    /// <summary>Off-screen X coordinates of the police bike, on the left and right of the screen.</summary>
    (float Left, float Right) hiddenX;

    public PoliceBike() => soaking = new(this);

    public PoliceBikeState State { get; private set; }

    /// <summary>Whether the police bike is riding beside the fire engine, and its rider is still mostly dry.</summary>
    public bool IsDryBesideTruck => State == PoliceBikeState.Driving && soaking.IsAlmostDry;

    float Progress => game.fireTruck.Progress;

    float TruckSpeed => game.fireTruck.CurrentSpeed;

    bool IsLeftOfTruck => Transform.Position.X < arrivePosition.Position.X;

    public void OnPointerClick(PointerEvent pointer) => DoTrick();

    /// <summary>
    /// Updates the off-screen positions of the police bike. Called after the transition into the sub-scene, when the screen edges are
    /// final.
    /// </summary>
    public void HandleTransitionInComplete()
    {
        hiddenX.Left = Animal.ScreenLeftPosition(arrivePosition).X - OffscreenMargin;
        hiddenX.Right = Animal.ScreenRightPosition(arrivePosition).X + OffscreenMargin;
        if (State == PoliceBikeState.Waiting) MoveBehindTruck();
    }

    /// <summary>Instantly hides the police bike.</summary>
    public void HideImmediately()
    {
        moving?.Stop();
        MakeExit();
    }

    /// <summary>Makes the police bike overtake the fire engine and leave the screen. The rider waves.</summary>
    public void Overtake()
    {
        if (State == PoliceBikeState.Waiting) MoveBehindTruck();
        StartRiding(PoliceBikeState.Leaving);
        Wink();
        aSourceOneShotMan.PlayOneShot(greetingClip);
        policeman.SetTriggerBriefly("Wave", resetAfter: .25f);
        GoTo(() => hiddenX.Right, OvertakingFactor, MakeExit);
    }

    /// <summary>Plays the rider's reaction to water. Called when the fire engine's water jet hits him.</summary>
    public void HitByWater() => soaking.HandleHit();

    public void Wink() => policeman.ExpressionChange(HumanExpression.Winking, seconds: 1);

    protected override void OnStarted() => bikeChild.IsActive = false;

    protected override void OnUpdate()
    {
        if (game.fireTruck.IsFinishing)
        {
            aSourceLoopBike.Stop();
            return;
        }
        animator.SetFloat("currentSpeed", State == PoliceBikeState.Waiting ? 0 : TopSpeed);
        switch (State)
        {
            case PoliceBikeState.Waiting: WaitForTruck(); break;
            case PoliceBikeState.Entering when Progress > MaxTripProgress: MoveBack(); break;
            case PoliceBikeState.Entering when TruckSpeed < OvertakingSpeed: Overtake(); break;
            case PoliceBikeState.Driving: RideAlong(); break;
        }
    }

    void WaitForTruck()
    {
        if (!game.fireTruck.OnBoardingOver) return;
        bool canAppear = timeSinceExit >= waitTime && Progress < MaxTripProgress;
        if (canAppear && TruckSpeed > OvertakingSpeed) MakeAppearance();
        else if (canAppear && IsLeftOfTruck) Overtake();
        timeSinceExit += Time.Delta;
    }

    void RideAlong()
    {
        bool isTruckTooSlow = rideAlongTime < RideAlongTime && TruckSpeed < OvertakingSpeed;
        bool isIgnoredByPlayer = rideAlongTime >= RideAlongTime && soaking.IsAlmostDry;
        if (Progress > MaxTripProgress) MoveBack();
        else if (isTruckTooSlow || isIgnoredByPlayer) Overtake();
        rideAlongTime += Time.Delta;
        Weave();
        soaking.Update();
        if (soaking.IsSoaked) MoveBack();
    }

    /// <summary>Makes the police bike weave within its lane. Must be called once per frame.</summary>
    void Weave()
    {
        var position = bikeChild.Transform.LocalPosition;
        bikeChild.Transform.LocalPosition = position with { Z = weaving.Advance(position.Z) };
    }

    /// <summary>Makes the police bike ride onto the screen, up to the fire engine.</summary>
    void MakeAppearance()
    {
        StartRiding(PoliceBikeState.Entering);
        GoTo(() => arrivePosition.Position.X, forwardFactor: 1, () =>
        {
            State = PoliceBikeState.Driving;
            rideAlongTime = 0;
            DoTrick();
        });
    }

    /// <summary>Makes the police bike fall back until it is off-screen.</summary>
    void MoveBack()
    {
        StartRiding(PoliceBikeState.Leaving);
        GoTo(() => hiddenX.Left, forwardFactor: 1, MakeExit);
    }

    /// <summary>Hides the police bike until its next appearance.</summary>
    void MakeExit()
    {
        State = PoliceBikeState.Waiting;
        aSourceLoopBike.Stop();
        bikeChild.IsActive = false;
        waitTime = DefaultWaitTime;
        timeSinceExit = 0;
        soaking.Dry();
    }

    /// <summary>Moves the hidden police bike to the left of the screen, so that it can overtake the fire engine.</summary>
    void MoveBehindTruck() => Transform.Position = Transform.Position with { X = hiddenX.Left };

    /// <summary>Shows the police bike with its engine sound, and sets its state.</summary>
    void StartRiding(PoliceBikeState next)
    {
        State = next;
        bikeChild.IsActive = true;
        if (!aSourceLoopBike.IsPlaying) aSourceLoopBike.Play();
    }

    void DoTrick()
    {
        aSourceOneShotBike.PlayOneShot(revClip);
        Wink();
        animator.SetTrigger("Wheelie");
        bool isCheering = GameRandom.Happens(.2f);
        aSourceOneShotMan.PlayOneShot(isCheering ? cheerClip : greetingClip);
        policeman.SetTriggerBriefly(isCheering ? "Epic" : "Wave", resetAfter: .25f);
    }

    /// <summary>Moves the police bike along the road to an X coordinate.</summary>
    /// <param name="getX">Returns the target X coordinate. Called every frame, because it can change.</param>
    /// <param name="forwardFactor">Speed multiplier for forward movement.</param>
    void GoTo(Func<float> getX, float forwardFactor, Action onComplete) => Restart(ref moving, Ride(getX, forwardFactor, onComplete));

    IEnumerator<Wait> Ride(Func<float> getX, float forwardFactor, Action onComplete)
    {
        while (true)
        {
            float distance = getX() - Transform.Position.X;
            float step = TopSpeed * (distance > 0 ? forwardFactor : 1) * Time.Delta;
            Transform.Position = Transform.Position.Add(x: Math.Clamp(distance, -step, step));
            if (MathF.Abs(distance) <= step) break;
            yield return Wait.NextFrame;
        }
        onComplete();
    }
}
