namespace Mobbi;

/// <summary>
/// Particle emitter for soap suds: several columns of rising bubbles that bob up and down together. Changes of their speed are smoothed.
/// </summary>
public class MobbiSuds : Component
{
    const float BobSpeedMultiplier = .67f;
    const float RaiseSpeedMultiplier = .1f;

    // Smoothing time for decreasing the speed at which the bubbles rise, in seconds.
    const float RaiseChangeTime = .3f;

    // Smoothing time for decreasing the speed at which the columns of bubbles bob up and down, in seconds.
    const float BobChangeTime = .75f;

    public MobbiSudsEmitter[] sudsEmitters = [];

    SmoothedSpeed raiseSpeed;
    SmoothedSpeed bobSpeed;

    public bool IsRunning { get; private set; }

    /// <summary>Creates the bubbles of the soap suds. Must be called before <see cref="StartSuds"/>.</summary>
    public void Init() => EachSubemitter(static emitter => emitter.Init());

    public void StartSuds(float raiseSpeed, float wobbleSpeed)
    {
        IsRunning = true;
        SetSudsRaisingSpeed(raiseSpeed);
        SetSudsBobbingSpeed(wobbleSpeed);
        for (int i = 0; i < sudsEmitters.Length; i++)
        {
            sudsEmitters[i].StartEmitting();
            sudsEmitters[i].Bob(.2f * i);
        }
    }

    /// <summary>
    /// Sets the speed at which the bubbles rise, in units per second. Increases take effect immediately, decreases gradually.
    /// </summary>
    public void SetSudsRaisingSpeed(float speed) => raiseSpeed.Set(speed * RaiseSpeedMultiplier);

    /// <summary>
    /// Sets the speed at which the columns of bubbles bob up and down. Increases take effect immediately, decreases gradually.
    /// </summary>
    public void SetSudsBobbingSpeed(float speed) => bobSpeed.Set(speed * BobSpeedMultiplier);

    protected override void OnUpdate()
    {
        if (!IsRunning) return;
        if (raiseSpeed.Update(RaiseChangeTime) is { } newRaiseSpeed)
            foreach (var emitter in sudsEmitters) emitter.RaiseSpeed = newRaiseSpeed;
        if (bobSpeed.Update(BobChangeTime) is { } newBobSpeed)
            foreach (var emitter in sudsEmitters) emitter.BobSpeed = newBobSpeed;
    }

    /// <summary>Stops emitting soap bubbles.</summary>
    /// <param name="disposeSuds">Whether the bubbles are removed immediately. <see cref="Init"/> must be called before the next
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
        float current;
        float previous;
        float target;
        float changeVelocity;

        public void Set(float speed)
        {
            if (target < speed)
            {
                current = speed;
                changeVelocity = 0;
            }
            target = speed;
        }

        // Must be called once per frame. Returns the speed if it has changed since the last frame, or null.
        public float? Update(float smoothTime)
        {
            float speed = current;
            bool hasChanged = speed != previous;
            previous = speed;
            current = Smooth.Damp(current, target, ref changeVelocity, smoothTime);
            return hasChanged ? speed : null;
        }
    }
}
