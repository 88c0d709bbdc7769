namespace Mobbi;

/// <summary>Several columns of soap bubbles that rise and bob together. How fast they do so changes softly.</summary>
public class MobbiSuds : Component
{
    const float BobSpeedMultiplier = .67f;
    const float RaiseSpeedMultiplier = .1f;

    // Seconds.
    const float RaiseChangeTime = .3f;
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

    /// <param name="disposeSuds">Whether the bubbles go too. Then it takes <see cref="Init"/> to begin again.</param>
    public void StopSuds(bool disposeSuds)
    {
        IsRunning = false;
        EachSubemitter(emitter => emitter.StopEmitting(disposeSuds));
    }

    /// <summary>A higher speed counts at once, a lower one is reached bit by bit.</summary>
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

    /// <inheritdoc cref="SetSudsRaisingSpeed"/>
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

    public void EachSubemitter(Action<MobbiSudsEmitter> action)
    {
        foreach (var emitter in sudsEmitters) action(emitter);
    }

    protected override void OnUpdate()
    {
        if (!IsRunning) return;
        if (raiseSpeed != prevRaisespeed)
        {
            foreach (var emitter in sudsEmitters) emitter.RaiseSpeed = raiseSpeed;
            prevRaisespeed = raiseSpeed;
        }
        raiseSpeed = Smooth.Damp(raiseSpeed, targetRaiseSpeed, ref raiseChangeVelocity, RaiseChangeTime);
        if (bobSpeed != prevBobSpeed)
        {
            foreach (var emitter in sudsEmitters) emitter.BobSpeed = bobSpeed;
            prevBobSpeed = bobSpeed;
        }
        bobSpeed = Smooth.Damp(bobSpeed, targetBobSpeed, ref bobChangeVelocity, BobChangeTime);
    }
}
