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

    float raiseSpeed;
    float prevRaisespeed;
    float targetRaiseSpeed;
    float raiseChangeVelocity;
    float bobSpeed;
    float prevBobSpeed;
    float targetBobSpeed;
    float bobChangeVelocity;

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

    /// <summary>Stops emitting bubbles.</summary>
    /// <param name="disposeSuds">
    /// Whether the bubbles are removed immediately. <see cref="Init"/> must be called before the next start.
    /// </param>
    public void StopSuds(bool disposeSuds)
    {
        IsRunning = false;
        EachSubemitter(emitter => emitter.StopEmitting(disposeSuds));
    }

    /// <summary>
    /// Sets the speed at which the bubbles rise, in units per second. Increases take effect immediately, decreases gradually.
    /// </summary>
    public void SetSudsRaisingSpeed(float speed)
    {
        speed *= RaiseSpeedMultiplier;
        if (targetRaiseSpeed < speed)
        {
            raiseSpeed = speed;
            raiseChangeVelocity = 0;
        }
        targetRaiseSpeed = speed;
    }

    /// <summary>
    /// Sets the speed at which the columns of bubbles bob up and down. Increases take effect immediately, decreases gradually.
    /// </summary>
    public void SetSudsBobbingSpeed(float speed)
    {
        speed *= BobSpeedMultiplier;
        if (targetBobSpeed < speed)
        {
            bobSpeed = speed;
            bobChangeVelocity = 0;
        }
        targetBobSpeed = speed;
    }

    /// <summary>Calls an action for each column of bubbles.</summary>
    public void EachSubemitter(Action<MobbiSudsEmitter> action)
    {
        foreach (var emitter in sudsEmitters) action(emitter);
    }

    protected override void OnUpdate()
    {
        if (!IsRunning) return;
        UpdateRaiseSpeed();
        UpdateBobSpeed();
    }

    void UpdateRaiseSpeed()
    {
        if (raiseSpeed != prevRaisespeed)
        {
            foreach (var emitter in sudsEmitters) emitter.RaiseSpeed = raiseSpeed;
            prevRaisespeed = raiseSpeed;
        }
        raiseSpeed = Smooth.Damp(raiseSpeed, targetRaiseSpeed, ref raiseChangeVelocity, RaiseChangeTime);
    }

    void UpdateBobSpeed()
    {
        if (bobSpeed != prevBobSpeed)
        {
            foreach (var emitter in sudsEmitters) emitter.BobSpeed = bobSpeed;
            prevBobSpeed = bobSpeed;
        }
        bobSpeed = Smooth.Damp(bobSpeed, targetBobSpeed, ref bobChangeVelocity, BobChangeTime);
    }
}
