namespace Mobbi.RescueAdventure;

/// <summary>
/// A hand for a doughnut. One falls into it out of the sky as soon as its owner has time, is nibbled now and then, and goes back where it
/// came from when there is something else to do.
/// </summary>
public sealed class Donut : Component
{
    /// <summary>Seconds and units of the fall, and of the way back up.⧉4</summary>
    const float FallTime = .325f;
    const float FallHeight = 5;
    const float RiseDelay = .4f;
    const float RiseTime = .2f;

    /// <summary>Where the hand will be when it closes.⧉2</summary>
    const float HandForwardOffset = .5f;
    const float HandHeight = 1.8f;

    /// <summary>Seconds into a meal until the teeth go in, and until they do so again.⧉2</summary>
    const float FirstBite = .44f;
    const float SecondBite = .82f;

    public YardRunner owner = null!;

    public SceneObject donutGO = null!;

    public ParticleSystem donutParticles = null!;

    public SoundClip donutUpClip = null!;
    public SoundClip donutDownClip = null!;
    public SoundClip dunutYumYumClip = null!;
    public SoundClip dunutMunchingClip = null!;

    /// <summary>Units that it flies up.</summary>
    public float throwHeight = 5;

    Coroutine? routine;

    /// <summary>There is one, or one comes down already.</summary>
    public bool IsPresent { get; private set; }

    /// <summary>One will come as soon as its owner has nothing else to do, but not before so many seconds.</summary>
    public void Catch(float delay)
    {
        if (!IsPresent && !owner.IsInJail) Restart(ref routine, CatchAndEat(delay));
    }

    public void ThrowAway()
    {
        routine?.Stop();
        // Nothing stops it on its way up: it would stay in the hand for good.
        if (IsPresent) Run(FlyUp());
    }

    public void Eat() => Run(EatMeal());

    IEnumerator<Wait> CatchAndEat(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(() => !owner.IsTeasing && (owner.IsIdle() || owner.IsSitting()));
        if (owner.IsInJail || owner.IsInChase) yield break;
        IsPresent = true;
        donutGO.IsActive = true;
        owner.Trigger("CatchDonut", .8f);
        owner.aSource?.PlayOneShot(donutDownClip);
        var from = Transform.Position.Add(y: FallHeight);
        yield return Over(FallTime, progress => donutGO.Transform.Position =
            Vector3.Lerp(from, owner.Transform.Position + owner.Transform.Forward * HandForwardOffset
            + new Vector3(0, HandHeight, 0), progress));
        donutGO.Transform.LocalPosition = default;
        owner.aSource?.PlayOneShot(dunutYumYumClip);
        yield return Wait.Seconds(1);
        while (true)
        {
            Eat();
            yield return Wait.Seconds(Chance.Range(6, 12f));
        }
    }

    IEnumerator<Wait> EatMeal()
    {
        owner.Trigger("EatDonut", .3f);
        owner.aSource?.PlayOneShot(dunutMunchingClip);
        yield return Wait.Seconds(FirstBite);
        if (IsPresent) donutParticles.Play();
        yield return Wait.Seconds(SecondBite);
        if (IsPresent) donutParticles.Play();
    }

    IEnumerator<Wait> FlyUp()
    {
        IsPresent = false;
        owner.Trigger("ThrowAwayDonut", .3f);
        owner.aSource?.PlayOneShot(donutUpClip);
        yield return Wait.Seconds(RiseDelay);
        var from = Transform.Position;
        yield return Over(RiseTime, progress => donutGO.Transform.Position = from.Add(y: throwHeight * progress));
        donutGO.IsActive = false;
    }
}
