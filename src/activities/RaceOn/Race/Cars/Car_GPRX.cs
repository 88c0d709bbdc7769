namespace Mobbi.RacingCars;

/// <summary>
/// The car in the race. What carries it changes lanes and turns into the bends; it hops, jumps and spins upon that.
/// </summary>
public class Car_GPRX : AbstractTouchable, ITriggerEnter
{
    const float HopHeight = .5f;
    const float HopSeconds = .4f;
    const float JumpSeconds = .6f;
    const float BusyAfterJump = .8f;
    const float BlockedAfterPuddle = 1.5f;
    const float TurnFraction = .8f;
    const float DriftAngle = 25;

    /// <summary>Degrees a second, for a road that bends at a pace of one.</summary>
    public float speed = 15;

    public RainbowTrail rainbowTrail = null!;

    /// <summary>Smoke of the tyres while it drifts, and dust when it lands.⧉3</summary>
    public ParticleSystem driftParticlesLeft = null!;
    public ParticleSystem driftParticlesRight = null!;
    public ParticleSystem landingDustParticles = null!;

    Tweener? engineIdleAnimation;
    Coroutine? jumpEnd;
    Coroutine? swapBlock;
    Vector3 initialLocalPosition;
    Vector3 carrierRest;
    bool isAnimating;
    bool isDrifting;
    bool triggerCelebration;

    public Plane DraggingPlane { get; private set; }

    /// <summary>One of the lanes of the race.</summary>
    public Vector3 RoadLane { get; set; }

    public CarComponentBuilder CarComponentBuilder { get; private set; } = null!;

    /// <summary>Taps on lanes count.</summary>
    public bool CanSwapLanes { get; private set; } = true;

    /// <summary>It is in the air or spins, and does not follow the bends.</summary>
    public bool FreezeCarRotation { get; private set; }

    /// <summary>What carries it.</summary>
    public Transform Carrier => Transform.Parent!;

    /// <param name="onComplete">Not called if it has no time to hop.</param>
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

    public void Celebrate() => Hop(() => Hop(() => Hop()));

    /// <summary>As soon as it is on the ground.</summary>
    public void TriggerCelebrate() => triggerCelebration = true;

    public void Jump(float jumpPower)
    {
        Sound.Restart(SFX.rcrs_car_jump, Transform);
        isAnimating = true;
        FreezeCarRotation = true;
        // It may be in the middle of a spin.
        Tweening.Kill(Transform);
        Transform.LocalPosition = initialLocalPosition;
        Transform.RotateLocalTo(Quaternion.Identity, JumpSeconds);
        Transform.JumpLocalTo(initialLocalPosition, jumpPower, JumpSeconds).WhenDone(() =>
        {
            FreezeCarRotation = false;
            landingDustParticles.Play();
            Sound.Restart(SFX.rcrs_car_landing, Transform);
        });
        After(ref jumpEnd, BusyAfterJump, () => isAnimating = false);
    }

    public void HitPuddle(float jumpPower, bool disableMovement)
    {
        Jump(jumpPower);
        if (!disableMovement) return;
        CanSwapLanes = false;
        After(ref swapBlock, BlockedAfterPuddle, () => CanSwapLanes = true);
    }

    public void Stutter()
    {
        // It trembles on the ground, also if it was just hopping.
        Tweening.Finish(Transform);
        Transform.Shake(new(.1f, 0, .5f), 1.5f).Eased(Ease.InOutSine).WhenDone(() =>
        {
            Transform.LocalPosition = initialLocalPosition;
            FreezeCarRotation = false;
        });
    }

    /// <summary>Spins twice.</summary>
    public void Slip()
    {
        FreezeCarRotation = true;
        Transform.SpinBy(new(0, 720, 0), 1).Eased(Ease.InOutSine).WhenDone(() => FreezeCarRotation = false);
    }

    public void Drift()
    {
        driftParticlesLeft.Play();
        driftParticlesRight.Play();
        isDrifting = true;
    }

    public void StopDrift()
    {
        driftParticlesLeft.Stop();
        driftParticlesRight.Stop();
        isDrifting = false;
    }

    /// <summary>Turns toward the way that the road takes.</summary>
    public void LookAtTarget(Vector3 direction, float multiplier)
    {
        if (FreezeCarRotation) return;
        var angles = Angle.LookRotation(direction).ToEuler();
        if (isDrifting && direction.X != 0)
        {
            angles.Y += MathF.Sign(direction.X) * DriftAngle;
            multiplier *= 2;
        }
        var targetRotation = Quaternion.Slerp(Quaternion.Identity, Angle.Euler(angles), TurnFraction);
        float left = Angle.Between(Carrier.Rotation, targetRotation);
        float max = multiplier * speed * Time.Delta;
        Carrier.Rotation = left <= max ? targetRotation : Quaternion.Slerp(Carrier.Rotation, targetRotation, max / left);
    }

    public void StartEngineIdleAnimation()
    {
        StopEngineIdle();
        carrierRest = Carrier.LocalPosition;
        engineIdleAnimation = Carrier.Shake(new(.01f, .005f, 0), 1, vibrato: 13, randomness: 0, fades: false).Repeat(Tweener.Infinite);
    }

    public void StopEngineIdle()
    {
        if (engineIdleAnimation is null) return;
        engineIdleAnimation.Kill();
        engineIdleAnimation = null;
        Carrier.LocalPosition = carrierRest;
    }

    public void StartRainbowTrail() => rainbowTrail.Show(.3f, extent: 1);

    public void StopRainbowTrail() => rainbowTrail.Hide(.3f);

    /// <summary>For a new race.</summary>
    public void ResetCar(Vector3 lane)
    {
        StopDrift();
        rainbowTrail.Clear();
        StopCoroutines();
        Tweening.Kill(Transform);
        Tweening.Kill(Carrier);
        triggerCelebration = false;
        FreezeCarRotation = false;
        isAnimating = false;
        Transform.LocalPosition = initialLocalPosition;
        Carrier.Rotation = Quaternion.Identity;
        Transform.LocalRotation = Quaternion.Identity;
        CanSwapLanes = true;
        IsTouchable = true;
        RoadLane = lane;
        Carrier.Position = Carrier.Position with { X = lane.X };
    }

    void ITriggerEnter.OnTriggerEnter(Collider other) => other.GetAbove<Obstacle_GPRX>()?.TriggerObstacleHit(this);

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

    // Nobody would end it.
    protected override void OnDisabled()
    {
        Tweening.Kill(Transform);
        Transform.LocalPosition = initialLocalPosition;
        Transform.LocalRotation = Quaternion.Identity;
        FreezeCarRotation = false;
        isAnimating = false;
        CanSwapLanes = true;
    }
}
