namespace Mobbi.RacingCars;

/// <summary>
/// Car in the race. Its parent object, the carrier, changes lanes and turns with the road, while the car hops, jumps and spins relative to
/// it.
/// </summary>
public class Car_GPRX : AbstractTouchable, ITriggerEnter
{
    const float HopHeight = .5f;
    const float HopSeconds = .4f;
    const int CelebrationHops = 3;
    const float JumpSeconds = .6f;

    /// <summary>Time from the start of a jump during which the car cannot hop, in seconds.</summary>
    const float JumpCooldownSeconds = .8f;

    /// <summary>Time after hitting a puddle during which the player cannot change lanes, in seconds.</summary>
    const float LaneSwapCooldownSeconds = 1.5f;

    /// <summary>Rotation of the car in a bend, as a fraction of the road's angle.</summary>
    const float TurnFraction = .8f;

    /// <summary>
    /// Turning speed in bends, in degrees per second, before it is multiplied in <see cref="LookAtTarget"/>. The multiplier rises with the
    /// driving speed.
    /// </summary>
    public float speed = 15;

    public RainbowTrail rainbowTrail = null!;

    /// <summary>Smoke from the left tyre while the car is drifting.</summary>
    public ParticleSystem driftParticlesLeft = null!;

    /// <summary>Smoke from the right tyre while the car is drifting.</summary>
    public ParticleSystem driftParticlesRight = null!;

    /// <summary>Dust when the car lands after a jump.</summary>
    public ParticleSystem landingDustParticles = null!;

    readonly EngineShake engineShake;
    readonly CarDrift drift;
    Coroutine? landing;
    Coroutine? laneSwapCooldown;
    Vector3 initialLocalPosition;
    bool isAnimating;
    bool triggerCelebration;

    public Car_GPRX()
    {
        engineShake = new(this);
        drift = new(this);
    }

    public Plane DraggingPlane { get; private set; }

    /// <summary>Position of the car's current lane.</summary>
    public Vector3 RoadLane { get; set; }

    public CarComponentBuilder CarComponentBuilder { get; private set; } = null!;

    /// <summary>Whether the player can currently move the car to another lane.</summary>
    public bool CanSwapLanes { get; private set; } = true;

    /// <summary>Whether the car ignores the bends of the road, such as during a jump or spin.</summary>
    public bool FreezeCarRotation { get; private set; }

    /// <summary>Parent object of the car, which changes lanes and turns with the road.</summary>
    public Transform Carrier => Transform.Parent!;

    /// <summary>Makes the car hop. Does nothing during another hop or jump.</summary>
    /// <param name="onComplete">Called after the hop. Not called if the car does not hop.</param>
    public void Hop(Action? onComplete = null)
    {
        if (isAnimating) return;
        Sound.Restart(SFX.rcrs_boing, Transform);
        isAnimating = true;
        Transform.LocalPosition = initialLocalPosition;
        Transform.JumpLocalTo(initialLocalPosition, HopHeight, HopSeconds).WhenDone(() =>
        {
            isAnimating = false;
            FreezeCarRotation = false;
            onComplete?.Invoke();
        });
    }

    public void Celebrate() => HopRepeatedly(CelebrationHops);

    /// <summary>Makes the car hop for joy as soon as it is on the ground.</summary>
    public void TriggerCelebrate() => triggerCelebration = true;

    public void Jump(float jumpPower)
    {
        Sound.Restart(SFX.rcrs_car_jump, Transform);
        isAnimating = true;
        FreezeCarRotation = true;
        // Cancels a spin that is still in progress.
        Tweening.Kill(Transform);
        Transform.LocalPosition = initialLocalPosition;
        Transform.RotateLocalTo(Quaternion.Identity, JumpSeconds);
        Transform.JumpLocalTo(initialLocalPosition, jumpPower, JumpSeconds).WhenDone(Land);
        After(ref landing, JumpCooldownSeconds, () => isAnimating = false);
    }

    public void HitPuddle(float jumpPower, bool disableMovement)
    {
        Jump(jumpPower);
        if (!disableMovement) return;
        CanSwapLanes = false;
        After(ref laneSwapCooldown, LaneSwapCooldownSeconds, () => CanSwapLanes = true);
    }

    public void Stutter()
    {
        // Puts the car on the ground if it is hopping.
        Tweening.CompleteNow(Transform);
        Transform.ShakePosition(new(.1f, 0, .5f), seconds: 1.5f).WithEase(Ease.InOutSine).WhenDone(() =>
        {
            Transform.LocalPosition = initialLocalPosition;
            FreezeCarRotation = false;
        });
    }

    /// <summary>Makes the car slip and spin twice.</summary>
    public void Slip()
    {
        FreezeCarRotation = true;
        Transform.SpinBy(new(0, 720, 0), seconds: 1).WithEase(Ease.InOutSine).WhenDone(() => FreezeCarRotation = false);
    }

    public void Drift() => drift.Start();

    public void StopDrift() => drift.Stop();

    /// <summary>Turns the car gradually in the direction of the road. Call this every frame.</summary>
    /// <param name="multiplier">Multiplier for the turning speed.</param>
    public void LookAtTarget(Vector3 direction, float multiplier)
    {
        if (FreezeCarRotation) return;
        var angles = Angle.LookRotation(direction).ToEuler();
        bool isDrifting = drift.IsDriftingAlong(direction);
        if (isDrifting) angles.Y += CarDrift.GetAngle(direction);
        float turningSpeed = (isDrifting ? 2 * multiplier : multiplier) * speed;
        TurnCarrierToward(Quaternion.Slerp(Quaternion.Identity, Angle.Euler(angles), TurnFraction), turningSpeed * Time.Delta);
    }

    public void StartEngineIdleAnimation() => engineShake.Start();

    public void StopEngineIdle() => engineShake.Stop();

    public void StartRainbowTrail() => rainbowTrail.Show(seconds: .3f, extent: 1);

    public void StopRainbowTrail() => rainbowTrail.Hide(.3f);

    /// <summary>Resets the car for a new race.</summary>
    /// <param name="lane">Position of the starting lane.</param>
    public void ResetCar(Vector3 lane)
    {
        StopDrift();
        rainbowTrail.Clear();
        StopCoroutines();
        Tweening.Kill(Carrier);
        triggerCelebration = false;
        Carrier.Rotation = Quaternion.Identity;
        ResetAnimation();
        IsTouchable = true;
        RoadLane = lane;
        Carrier.Position = Carrier.Position with { X = lane.X };
    }

    void ITriggerEnter.OnTriggerEnter(Collider other) => other.GetInParents<Obstacle_GPRX>()?.TriggerObstacleHit(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        DraggingPlane = new(Vector3.UnitY, -Transform.Position.Y);
        initialLocalPosition = Transform.LocalPosition;
        CarComponentBuilder = this.Require<CarComponentBuilder>();
    }

    protected override void OnUpdate()
    {
        if (!triggerCelebration || isAnimating) return;
        triggerCelebration = false;
        Celebrate();
    }

    // Animations stop when the car is deactivated, so their changes have to be undone here.
    protected override void OnDisabled() => ResetAnimation();

    void Land()
    {
        FreezeCarRotation = false;
        landingDustParticles.Play();
        Sound.Restart(SFX.rcrs_car_landing, Transform);
    }

    void HopRepeatedly(int count) => Hop(() =>
    {
        if (count > 1) HopRepeatedly(count - 1);
    });

    void TurnCarrierToward(Quaternion rotation, float maxAngle)
    {
        float remainingAngle = Angle.Between(Carrier.Rotation, rotation);
        Carrier.Rotation = remainingAngle <= maxAngle ? rotation : Quaternion.Slerp(Carrier.Rotation, rotation, maxAngle / remainingAngle);
    }

    /// <summary>Cancels the car's animation and resets its position and rotation relative to the carrier.</summary>
    void ResetAnimation()
    {
        Tweening.Kill(Transform);
        Transform.LocalPosition = initialLocalPosition;
        Transform.LocalRotation = Quaternion.Identity;
        FreezeCarRotation = false;
        isAnimating = false;
        CanSwapLanes = true;
    }
}
