namespace Mobbi.RescueAdventure;

/// <summary>
/// Reaction of a character to water. The character endures the water while drops keep hitting it, and shakes it off when they stop. After
/// too many hits, the character runs away.
/// </summary>
/// <param name="dryingDelay">Time without a hit after which the character shakes off the water, in seconds.</param>
/// <param name="maxHits">Number of hits after which the character runs away, unless it is being dragged or is in mid-air.</param>
public sealed class WetReaction(Animal animal, float dryingDelay, int maxHits)
{
    const string WetParameter = "isHitByWater";
    const string ShakeTrigger = "ShakeOffWater";

    /// <summary>Time from the start of the character's shaking animation until the first water drops fly off, in seconds.</summary>
    const float SprayStartTime = .45f;

    /// <summary>Time from the start of the character's shaking animation until the last water drops fly off, in seconds.</summary>
    const float SprayEndTime = 1;

    /// <summary>Emission rate of the water drops that fly off the shaking character, in drops per second.</summary>
    const float SprayRate = 10;

    readonly ParticleSystem? spray = animal.GetInChildren<ParticleSystem>();
    Coroutine? drying;

    /// <summary>Raised for each hit by water. The argument is the number of hits since the character was last dry.</summary>
    public event Action<int>? Hit;

    /// <summary>Raised when the character has been hit by water too many times. The argument is the source of the water.</summary>
    public event Action<WaterSquirter>? LimitReached;

    /// <summary>Raised when the character starts to shake off the water.</summary>
    public event Action? ShakeStarted;

    /// <summary>Raised when the character has shaken off the water, unless it has been hit again.</summary>
    public event Action? Dry;

    /// <summary>Number of times that water has hit the character since it was last dry.</summary>
    public int Hits { get; private set; }

    /// <summary>Called when water hits the character: starts or continues its reaction.</summary>
    public void HandleHitByWater(WaterSquirter source)
    {
        Hits++;
        animal.animator.SetBool(WetParameter, true);
        Hit?.Invoke(Hits);
        bool canRunAway = !animal.IsDragged && !animal.IsInAir;
        if (Hits >= maxHits && canRunAway) LimitReached?.Invoke(source);
        else animal.After(ref drying, dryingDelay, ShakeOff);
    }

    /// <summary>Ends the character's reaction immediately, without shaking off the water.</summary>
    public void End()
    {
        drying?.Stop();
        ClearHits();
    }

    void ShakeOff()
    {
        ClearHits();
        animal.SetTriggerBriefly(ShakeTrigger, resetAfter: .3f);
        ShakeStarted?.Invoke();
        if (spray is not null) animal.RunCoroutine(SprayAround(spray));
    }

    void ClearHits()
    {
        Hits = 0;
        animal.animator.SetBool(WetParameter, false);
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
