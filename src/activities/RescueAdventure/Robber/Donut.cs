namespace Mobbi.RescueAdventure;

/// <summary>
/// Doughnut of the robber or the officer. It falls from the sky into the hand of its idle owner, who takes a bite from time to time. Before
/// doing anything else, the owner throws it back up.
/// </summary>
public sealed class Donut : Component
{
    /// <summary>Time that the doughnut takes to fall into its owner's hand, in seconds.</summary>
    const float FallTime = .325f;

    /// <summary>Height above the owner's hand where the doughnut starts to fall, in units.</summary>
    const float FallHeight = 5;

    /// <summary>Delay between the start of the throw animation and the release of the doughnut, in seconds.</summary>
    const float RiseDelay = .4f;

    /// <summary>Duration of the doughnut's flight after it has been thrown up, in seconds.</summary>
    const float RiseTime = .2f;

    /// <summary>How far in front of the owner the hand catches the doughnut, in units.</summary>
    const float HandForwardOffset = .5f;

    /// <summary>Height of the hand that catches the doughnut, in units.</summary>
    const float HandHeight = 1.8f;

    /// <summary>Delays before the two bites in the eating animation, in seconds. The second one is counted from the first bite.</summary>
    static readonly float[] biteDelays = [.44f, .82f];

    public YardRunner owner = null!;

    /// <summary>Scene object of the doughnut's model.</summary>
    public SceneObject donutGO = null!;

    /// <summary>Particle system of the crumbs from each bite.</summary>
    public ParticleSystem donutParticles = null!;

    public SoundClip donutUpClip = null!;
    public SoundClip donutDownClip = null!;
    public SoundClip dunutYumYumClip = null!;
    public SoundClip dunutMunchingClip = null!;

    /// <summary>Distance that the doughnut rises when its owner throws it up, in units.</summary>
    public float throwHeight = 5;

    Coroutine? catching;

    /// <summary>Whether the owner is holding a doughnut, or about to catch one.</summary>
    public bool IsPresent { get; private set; }

    /// <summary>
    /// Drops a doughnut into the owner's hand as soon as the owner is idle. Has no effect if the owner already has a doughnut, or is in
    /// jail.
    /// </summary>
    /// <param name="delay">Minimum delay, in seconds.</param>
    public void StartCatching(float delay)
    {
        if (!IsPresent && !owner.IsInJail) Restart(ref catching, CatchAndEat(delay));
    }

    /// <summary>Makes the owner throw the doughnut back up. Has no effect if there is none.</summary>
    public void ThrowAway()
    {
        catching?.Stop();
        // Runs as a separate coroutine that is never stopped, because the doughnut could otherwise stay in the hand.
        if (IsPresent) RunCoroutine(FlyUp());
    }

    /// <summary>Makes the owner take two bites of the doughnut.</summary>
    public void StartEating() => RunCoroutine(EatMeal());

    /// <summary>Makes the owner praise the doughnut with a full mouth, so that crumbs fall.</summary>
    public void Praise()
    {
        Play(dunutYumYumClip);
        donutParticles.Play();
    }

    IEnumerator<Wait> CatchAndEat(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(() => !owner.IsTeasing && (owner.IsIdle() || owner.IsSitting()));
        if (owner.IsInJail || owner.IsInChase) yield break;
        IsPresent = true;
        donutGO.IsActive = true;
        yield return FallIntoHand();
        donutGO.Transform.LocalPosition = default;
        Play(dunutYumYumClip);
        yield return Wait.Seconds(1);
        while (true)
        {
            StartEating();
            yield return Wait.Seconds(GameRandom.Range(6, 12f));
        }
    }

    Coroutine FallIntoHand()
    {
        owner.SetTriggerBriefly("CatchDonut", resetAfter: .8f);
        Play(donutDownClip);
        var startPosition = Transform.Position.Add(y: FallHeight);
        // Ends in the hand itself, which is below the catch position.
        return Over(FallTime, progress => donutGO.Transform.Position =
            Vector3.Lerp(startPosition, Vector3.Lerp(GetCatchPosition(), Transform.Position, progress), progress));
    }

    /// <summary>Returns the world position where the owner catches the doughnut.</summary>
    Vector3 GetCatchPosition() =>
        owner.Transform.Position + owner.Transform.Forward * HandForwardOffset + new Vector3(0, HandHeight, 0);

    void Play(SoundClip clip) => owner.aSource?.PlayOneShot(clip);

    IEnumerator<Wait> EatMeal()
    {
        owner.SetTriggerBriefly("EatDonut", resetAfter: .3f);
        Play(dunutMunchingClip);
        foreach (float delay in biteDelays)
        {
            yield return Wait.Seconds(delay);
            if (IsPresent) donutParticles.Play();
        }
    }

    IEnumerator<Wait> FlyUp()
    {
        IsPresent = false;
        owner.SetTriggerBriefly("ThrowAwayDonut", resetAfter: .3f);
        Play(donutUpClip);
        yield return Wait.Seconds(RiseDelay);
        var startPosition = Transform.Position;
        yield return Over(RiseTime, progress => donutGO.Transform.Position = startPosition.Add(y: throwHeight * progress));
        donutGO.IsActive = false;
    }
}
