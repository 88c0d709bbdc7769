namespace Mobbi.RescueAdventure;

/// <summary>
/// Somebody gets wet: he stands it while drops keep coming, shakes himself when they stop, and has had enough after many.
/// </summary>
/// <param name="dryAfter">Seconds without a hit until he shakes himself.</param>
/// <param name="enough">Hits after which he runs, unless he is held or in the air.</param>
public sealed class Soaking(Animal animal, float dryAfter, int enough)
{
    const string Wet = "isHitByWater";
    const string Shake = "ShakeOffWater";

    /// <summary>Seconds into the shaking between which drops fly off.⧉2</summary>
    const float SprayStartTime = .45f;
    const float SprayEndTime = 1;

    const float SprayRate = 10;

    readonly ParticleSystem? spray = animal.GetBelow<ParticleSystem>();
    Coroutine? drying;

    /// <summary>The first, second … hit of one soaking.</summary>
    public event Action<int>? Hit;

    /// <summary>He has had enough of this one.</summary>
    public event Action<WaterSquirter>? StoppedMinding;

    public event Action? Shaking;

    /// <summary>The last drop has flown off, and no new one has hit him meanwhile.</summary>
    public event Action? Dry;

    public int Hits { get; private set; }

    public void HitBy(WaterSquirter source)
    {
        Hits++;
        animal.animator.SetBool(Wet, true);
        Hit?.Invoke(Hits);
        if (Hits >= enough && !animal.IsDragged && !animal.IsInAir) StoppedMinding?.Invoke(source);
        else animal.After(ref drying, dryAfter, ShakeOff);
    }

    /// <summary>Forgets the water, without shaking it off.</summary>
    public void End()
    {
        drying?.Stop();
        Hits = 0;
        animal.animator.SetBool(Wet, false);
    }

    void ShakeOff()
    {
        Hits = 0;
        animal.animator.SetBool(Wet, false);
        animal.Trigger(Shake, .3f);
        Shaking?.Invoke();
        if (spray is not null) animal.Run(SprayAround(spray));
    }

    IEnumerator<Wait> SprayAround(ParticleSystem particles)
    {
        yield return Wait.Seconds(SprayStartTime);
        particles.Rate = SprayRate;
        yield return Wait.Seconds(SprayEndTime - SprayStartTime);
        particles.Rate = 0;
        if (Hits == 0) Dry?.Invoke();
    }
}
