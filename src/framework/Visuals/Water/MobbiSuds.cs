namespace Mobbi;

/// <summary>Particle emitter for soap suds: several columns of rising bubbles that bob up and down.</summary>
public class MobbiSuds : Component
{
    const float BobSpeedMultiplier = .67f;
    const float RaiseSpeedMultiplier = .1f;

    // Smoothing time for decreasing the speed at which the bubbles rise, in seconds.
    const float RaiseChangeTime = .3f;

    // Smoothing time for decreasing the speed at which the columns of bubbles bob up and down, in seconds.
    const float BobChangeTime = .75f;

    // Difference in the settling time of adjacent columns, in seconds, so that they do not bob in unison.
    const float SettleInterval = .2f;

    public MobbiSudsEmitter[] sudsEmitters = [];

    SmoothedSpeed smoothedRaiseSpeed;
    SmoothedSpeed smoothedBobSpeed;

    public bool IsRunning { get; private set; }

    /// <summary>Creates the object pools for the bubbles. Call this before <see cref="StartSuds"/>.</summary>
    public void Init() => EachSubemitter(static emitter => emitter.Init());

    public void StartSuds(float raiseSpeed, float wobbleSpeed)
    {
        IsRunning = true;
        SetSudsRaisingSpeed(raiseSpeed);
        SetSudsBobbingSpeed(wobbleSpeed);
        for (int i = 0; i < sudsEmitters.Length; i++)
        {
            sudsEmitters[i].StartEmitting();
            sudsEmitters[i].Bob(settleSeconds: i * SettleInterval);
        }
    }

    /// <summary>
    /// Sets the speed at which the bubbles rise, in tenths of a unit per second. An increase takes effect immediately, a decrease
    /// gradually.
    /// </summary>
    public void SetSudsRaisingSpeed(float speed) => smoothedRaiseSpeed.SetTarget(speed * RaiseSpeedMultiplier);

    /// <summary>
    /// Sets the speed at which the columns of bubbles bob up and down. An increase takes effect immediately, a decrease gradually.
    /// </summary>
    public void SetSudsBobbingSpeed(float speed) => smoothedBobSpeed.SetTarget(speed * BobSpeedMultiplier);

    protected override void OnUpdate()
    {
        if (!IsRunning) return;
        smoothedRaiseSpeed.Update(RaiseChangeTime);
        smoothedBobSpeed.Update(BobChangeTime);
        foreach (var emitter in sudsEmitters)
        {
            if (smoothedRaiseSpeed.HasChanged) emitter.RaiseSpeed = smoothedRaiseSpeed.Value;
            if (smoothedBobSpeed.HasChanged) emitter.BobSpeed = smoothedBobSpeed.Value;
        }
    }

    /// <summary>Stops emitting soap bubbles.</summary>
    /// <param name="disposeSuds">Whether to remove the existing bubbles immediately. If so, call <see cref="Init"/> before the next
    /// start.</param>
    public void StopSuds(bool disposeSuds)
    {
        IsRunning = false;
        EachSubemitter(emitter => emitter.StopEmitting(disposeSuds));
    }

    /// <summary>Calls an action for the emitter of each column of bubbles.</summary>
    public void EachSubemitter(Action<MobbiSudsEmitter> action)
    {
        foreach (var emitter in sudsEmitters) action(emitter);
    }

    // Speed that increases immediately and decreases gradually.
    struct SmoothedSpeed
    {
        float target;
        float nextValue;
        float changeVelocity;

        public float Value { get; private set; }

        // Whether the last update has changed the value.
        public bool HasChanged { get; private set; }

        public void SetTarget(float speed)
        {
            bool isIncrease = speed > target;
            target = speed;
            if (!isIncrease) return;
            nextValue = speed;
            changeVelocity = 0;
        }

        // Applies the value that the previous update has calculated, and calculates the next one. Must be called once per frame.
        public void Update(float smoothTime)
        {
            HasChanged = nextValue != Value;
            Value = nextValue;
            nextValue = Smooth.Damp(nextValue, target, ref changeVelocity, smoothTime);
        }
    }
}
