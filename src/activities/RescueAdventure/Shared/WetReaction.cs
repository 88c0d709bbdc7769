namespace Mobbi.RescueAdventure;

/// <summary>
/// Reaction of a character to being sprayed. The character shakes off the water when the hits stop, and runs away after too many.
/// </summary>
/// <param name="dryingDelay">Delay between the last hit and shaking off the water, in seconds.</param>
/// <param name="maxHits">Number of hits before the character runs away, unless the character is being dragged or is in mid-air.</param>
public sealed class WetReaction(Animal animal, float dryingDelay, int maxHits)
{
    const string WetParameter = "isHitByWater";
    const string ShakeTrigger = "ShakeOffWater";

    /// <summary>Time in the shaking animation when drops start to fly off, in seconds.</summary>
    const float SprayStartTime = .45f;

    /// <summary>Time in the shaking animation when drops stop flying off, in seconds.</summary>
    const float SprayEndTime = 1;

    /// <summary>Emission rate of the drops that fly off, in drops per second.</summary>
    const float SprayRate = 10;

    readonly ParticleSystem? spray = animal.GetInChildren<ParticleSystem>();
    Coroutine? drying;

    /// <summary>Raised on each hit by water. The argument is the current value of <see cref="Hits"/>.</summary>
    public event Action<int>? Hit;

    /// <summary>Raised when the character has been hit too often and should run away. The argument is the source of the water.</summary>
    public event Action<WaterSquirter>? LimitReached;

    /// <summary>Raised when the character starts shaking off the water.</summary>
    public event Action? ShakeStarted;

    /// <summary>Raised when the character has finished shaking off the water, unless hit again meanwhile.</summary>
    public event Action? Dry;

    /// <summary>Number of hits by water since the character was last dry.</summary>
    public int Hits { get; private set; }

    /// <summary>Registers a hit by water, and starts or continues the character's reaction.</summary>
    public void HandleHitByWater(WaterSquirter source)
    {
        Hits++;
        animal.animator.SetBool(WetParameter, true);
        Hit?.Invoke(Hits);
        bool canRunAway = !animal.IsDragged && !animal.IsInAir;
        if (Hits >= maxHits && canRunAway) LimitReached?.Invoke(source);
        else animal.After(ref drying, dryingDelay, ShakeOff);
    }

    /// <summary>Ends the reaction immediately, without shaking off the water.</summary>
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
