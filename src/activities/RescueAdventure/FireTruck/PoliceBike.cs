namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a police bike on the same road as the fire engine. It rides beside a fast fire engine for a while, and overtakes a slow
/// fire engine. When the player has sprayed it for long enough, it falls back.
/// </summary>
public sealed class PoliceBike : Component, IPointerClick
{
    public enum PoliceBikeState { Waiting, Entering, Driving, Leaving }

    /// <summary>Maximum speed of the police bike relative to the screen, in units per second.</summary>
    const float TopSpeed = 3;

    /// <summary>Speed multiplier of the police bike when it overtakes the fire engine.</summary>
    const float OvertakingFactor = 2;

    /// <summary>Time that the police bike rides beside the fire engine, in seconds.</summary>
    const float RideAlongTime = 3;

    /// <summary>Delay before the police bike appears for the first time, in seconds.</summary>
    const float FirstWaitTime = 3;

    /// <summary>Interval between two appearances of the police bike, in seconds.</summary>
    const float DefaultWaitTime = 2;

    /// <summary>Maximum progress of the fire engine's trip at which the police bike can appear, from 0 to 1.</summary>
    const float MaxTripProgress = .85f;

    /// <summary>
    /// Speed of the fire engine below which the police bike overtakes it, in the unit of <see cref="FireTruck.CurrentSpeed"/>.
    /// </summary>
    const float OvertakingSpeed = 1.5f;

    /// <summary>Distance beyond the edge of the screen at which the police bike is fully hidden, in units.</summary>
    const float OffscreenMargin = 4;

    public FireTruckSceneController game = null!;

    /// <summary>Police bike with its rider, which is inactive while the bike waits off the screen.</summary>
    public SceneObject bikeChild = null!;

    public Animator animator = null!;

    public Human policeman = null!;

    /// <summary>Position at which the police bike stops beside the fire engine.</summary>
    public Transform arrivePosition = null!;

    /// <summary>Particle system of the water that splashes on the police bike's rider.</summary>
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

    /// <summary>Time that the police bike has been riding beside the fire engine, in seconds.</summary>
    float rideAlongTime;

    /// <summary>Time that the police bike waits off the screen before its next appearance, in seconds.</summary>
    float waitTime = FirstWaitTime;
    float timeSinceExit;

    /// <summary>X coordinates to the left and right of the screen at which the police bike is hidden.</summary>
    (float Left, float Right) hiddenX;

    public PoliceBike() => soaking = new(this);

    public PoliceBikeState State { get; private set; }

    /// <summary>Whether the police bike is riding beside the fire engine and its rider has hardly been sprayed.</summary>
    public bool IsDryBesideTruck => State == PoliceBikeState.Driving && soaking.IsAlmostDry;

    float Progress => game.fireTruck.Progress;

    float TruckSpeed => game.fireTruck.CurrentSpeed;

    bool IsLeftOfTruck => Transform.Position.X < arrivePosition.Position.X;

    public void OnPointerClick(PointerEvent pointer) => DoTrick();

    /// <summary>
    /// Updates the positions at which the bike is hidden. Called when the player has arrived in the sub-scene, because the edges of the
    /// screen are final then.
    /// </summary>
    public void HandleTransitionInComplete()
    {
        hiddenX.Left = Animal.ScreenLeftPosition(arrivePosition).X - OffscreenMargin;
        hiddenX.Right = Animal.ScreenRightPosition(arrivePosition).X + OffscreenMargin;
        if (State == PoliceBikeState.Waiting) MoveBehindTruck();
    }

    /// <summary>Moves the police bike off the screen immediately.</summary>
    public void HideImmediately()
    {
        moving?.Stop();
        MakeExit();
    }

    /// <summary>Makes the police bike overtake the fire engine with a greeting, and leave the screen.</summary>
    public void Overtake()
    {
        if (State == PoliceBikeState.Waiting) MoveBehindTruck();
        StartRiding(PoliceBikeState.Leaving);
        Wink();
        aSourceOneShotMan.PlayOneShot(greetingClip);
        policeman.SetTriggerBriefly("Wave", resetAfter: .25f);
        GoTo(() => hiddenX.Right, OvertakingFactor, MakeExit);
    }

    /// <summary>Makes the police bike's rider react to the water. Called when the water jet of the fire engine hits him.</summary>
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

    /// <summary>Moves the police bike from side to side within its lane.</summary>
    void Weave()
    {
        var position = bikeChild.Transform.LocalPosition;
        bikeChild.Transform.LocalPosition = position with { Z = weaving.Advance(position.Z) };
    }

    /// <summary>Makes the police bike enter the screen and ride beside the fire engine.</summary>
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

    /// <summary>Makes the police bike fall back until it is off the screen.</summary>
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

    /// <summary>Shows the police bike, sets its state, and starts the sound of its engine.</summary>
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

    /// <summary>Moves the police bike to an X coordinate, which can change during the movement.</summary>
    /// <param name="forwardFactor">Speed multiplier for forward movements.</param>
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
