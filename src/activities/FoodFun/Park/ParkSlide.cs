using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Slide in the park, on which only one kid moves at a time. Its steps, from the lowest to the highest, are the pegs that kids can occupy.
/// When another kid starts to move, the first kid is placed at the end of the current movement. When the player picks up a moving kid, the
/// movement ends, and the reserved peg becomes free.
/// </summary>
public sealed class ParkSlide : PizzaParkStation
{
    /// <summary>Pegs on which the kids land after they have slid down.</summary>
    public List<BaseSnapPeg> bouncePegs = [];

    /// <summary>Steps of the slide on which kids stand at the start.</summary>
    public List<BaseSnapPeg> initialOccupyPegs = [];

    /// <summary>Highest step of the slide, from which the kids slide down.</summary>
    public BaseSnapPeg topOfChute = null!;

    /// <summary>Points on the slide's chute, from top to bottom.</summary>
    public Transform[] slidePoints = [];

    /// <summary>Height of a kid who climbs a step of the slide, over normalised time.</summary>
    public KeyframeCurve stepUpArc = new((0, 0), (.4f, .35f), (1, 0));

    /// <summary>Height of a kid who bounces off the end of the slide, over normalised time.</summary>
    public KeyframeCurve bounceArc = new((0, .2f), (.35f, .9f), (.7f, 0), (.85f, .15f), (1, 0));

    /// <summary>Multiplier of the heights in <see cref="stepUpArc"/> and <see cref="bounceArc"/>.</summary>
    public float bounceHeightMultiplier = 1.2f;

    /// <summary>Duration of a kid's bounce at the end of the slide, in seconds.</summary>
    public float bounceDuration = 1;

    /// <summary>Time that a kid takes to climb to the next step, in seconds.</summary>
    public float stepDuration = 1;

    /// <summary>Time that a kid takes to slide from one point of the chute to the next, in seconds.</summary>
    public float slideDuration = .15f;

    readonly GenerationCounter rides = new();

    static PizzaParkController Park => PizzaParkController.Instance!;

    public void Initialize(IEnumerable<PizzaCustomer> kids)
    {
        GameRandom.Shuffle(initialOccupyPegs);
        foreach (var (kid, peg) in kids.Zip(initialOccupyPegs)) kid.SitOn(peg);
    }

    public bool IsReadyToSlide(Animal animal) => animal.Seat == topOfChute;

    /// <summary>Returns the index of the slide's step on which a character stands, or -1 if it stands on none.</summary>
    public int WhichStep(Animal animal) => occupyPegs.FindIndex(step => step == animal.Seat);

    /// <summary>Makes a kid climb to the next step of the slide. Returns false if that step is occupied.</summary>
    public bool StepUp(PizzaCustomer kid)
    {
        if (occupyPegs.ElementAtOrDefault(WhichStep(kid) + 1) is not { AttachedItem: null } step) return false;
        kid.Do(task => StepUpCoroutine(task, step));
        return true;
    }

    public void Slide(PizzaCustomer kid)
    {
        kid.Do(task => SlideCoroutine(task, kid));
        Park.PlayAudio(AudioId.Playground_Slide);
        Park.PlayAudio(AudioId.Playground_Swing_Cheer);
    }

    IEnumerator<Wait> StepUpCoroutine(CharacterTask task, BaseSnapPeg step)
    {
        var ride = rides.StartNew();
        var kid = task.Figure;
        kid.LeaveSeat();
        task.Reserve(step);
        var from = kid.Transform.Position;
        var rotation = kid.Transform.Rotation;
        yield return Over(stepDuration, progress =>
        {
            float height = stepUpArc.Evaluate(progress) * bounceHeightMultiplier;
            MoveBetween(kid.Transform, from, rotation, step.Transform, progress, height);
        }, asLongAs: () => ride.IsCurrent);
        kid.SitOn(step);
    }

    IEnumerator<Wait> SlideCoroutine(CharacterTask task, PizzaCustomer kid)
    {
        var ride = rides.StartNew();
        kid.LeaveSeat();
        kid.SetSitPoseActive(true);
        kid.SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);
        foreach (var point in slidePoints)
        {
            var from = kid.Transform.Position;
            var rotation = kid.Transform.Rotation;
            yield return Over(slideDuration, progress => MoveBetween(kid.Transform, from, rotation, point, progress, height: 0),
                asLongAs: () => ride.IsCurrent);
        }
        Park.PlayAudio(AudioId.Playground_Slide_Small_Bump);
        Park.PlayAudio(AudioId.Playground_Kids_Collide);
        yield return Wait.For(BounceAwayCoroutine(task, kid, StartBounce(ride)));
    }

    static void MoveBetween(Transform kid, Vector3 from, Quaternion rotation, Transform target, float progress, float height)
    {
        var position = Vector3.Lerp(from, target.Position, progress).Add(y: height);
        kid.SetPose(position, Blend.Lerp(rotation, target.Rotation, progress));
    }

    // Starts the kid's bounce at the end of the slide. If another kid has started in the meantime, the bounce must not interrupt that kid.
    GenerationCounter.Generation StartBounce(GenerationCounter.Generation ride) => ride.IsCurrent ? rides.StartNew() : rides.Current;

    IEnumerator<Wait> BounceAwayCoroutine(CharacterTask task, PizzaCustomer kid, GenerationCounter.Generation bounce)
    {
        var freePeg = GetAvailablePeg(bouncePegs, random: true);
        bool hasPeg = freePeg is not null && task.Reserve(freePeg);
        var landing = (freePeg ?? bouncePegs[0]).Transform;
        var from = kid.Transform.Position;
        var rotation = kid.Transform.Rotation;
        var to = landing.Position.Add(z: hasPeg ? 0 : -.7f);
        yield return Over(bounceDuration, progress =>
        {
            var position = Vector3.Lerp(from, to, progress).With(y: MathF.Max(bounceArc.Evaluate(progress), 0) * bounceHeightMultiplier);
            kid.Transform.SetPose(position, Blend.Lerp(rotation, landing.Rotation, progress));
        }, asLongAs: () => bounce.IsCurrent);
        kid.Transform.SetPose(to, landing.Rotation);
        yield return Wait.Seconds(.8f);
        if (hasPeg) kid.SitOn(freePeg!);
        kid.SetSitPoseActive(false);
        kid.Jump();
    }
}
