using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;
using Ride = Toybox.GenerationCounter.Generation;

namespace Mobbi.FoodFun;

/// <summary>
/// Slide in the park. Kids climb one step at a time and then slide down. Only one kid moves at a time: if another starts, the first jumps
/// to the end of their movement.
/// </summary>
public sealed class ParkSlide : PizzaParkStation
{
    /// <summary>Snap pegs where kids land after sliding down.</summary>
    public List<BaseSnapPeg> bouncePegs = [];

    /// <summary>Steps that kids are standing on at the start.</summary>
    public List<BaseSnapPeg> initialOccupyPegs = [];

    /// <summary>Top step, where kids start to slide down.</summary>
    public BaseSnapPeg topOfChute = null!;

    /// <summary>Points along the chute, from top to bottom.</summary>
    public Transform[] slidePoints = [];

    /// <summary>Height of a kid climbing a step over normalised time (0 to 1).</summary>
    public KeyframeCurve stepUpArc = new((0, 0), (.4f, .35f), (1, 0));

    /// <summary>Height of a kid bouncing off the end of the slide over normalised time (0 to 1).</summary>
    public KeyframeCurve bounceArc = new((0, .2f), (.35f, .9f), (.7f, 0), (.85f, .15f), (1, 0));

    /// <summary>Height multiplier for <see cref="stepUpArc"/> and <see cref="bounceArc"/>.</summary>
    public float bounceHeightMultiplier = 1.2f;

    /// <summary>Duration of the bounce at the end of the slide, in seconds.</summary>
    public float bounceDuration = 1;

    /// <summary>Time needed to climb a step, in seconds.</summary>
    public float stepDuration = 1;

    /// <summary>Time needed to slide from one point of the chute to the next, in seconds.</summary>
    public float slideDuration = .15f;

    static readonly KeyframeCurve straight = new((0, 0), (1, 0));

    readonly GenerationCounter rides = new();

    static PizzaParkController Park => PizzaParkController.Instance!;

    public void Initialize(IEnumerable<PizzaCustomer> kids)
    {
        GameRandom.Shuffle(initialOccupyPegs);
        foreach (var (kid, peg) in kids.Zip(initialOccupyPegs)) kid.SitOn(peg);
    }

    public bool IsReadyToSlide(Animal animal) => animal.Seat == topOfChute;

    /// <summary>Returns the index of the step that a character is standing on, or -1 if there is none.</summary>
    public int WhichStep(Animal animal) => occupyPegs.FindIndex(step => step == animal.Seat);

    /// <summary>Makes a kid climb to the next step. Returns false if that step is occupied or there is none.</summary>
    public bool StepUp(PizzaCustomer kid)
    {
        var nextStep = occupyPegs.ElementAtOrDefault(WhichStep(kid) + 1);
        if (nextStep is not { AttachedItem: null }) return false;
        kid.StartTask(task => StepUpCoroutine(task, nextStep));
        return true;
    }

    IEnumerator<Wait> StepUpCoroutine(CharacterTask task, BaseSnapPeg step)
    {
        var kid = task.Character;
        kid.LeaveSeat();
        task.TryReserve(step);
        yield return Move(kid, step.Transform, stepUpArc, stepDuration, rides.StartNew());
        kid.SitOn(step);
    }

    // Moves a kid to a target along an arc. The movement is cancelled when another kid starts a ride.
    Coroutine Move(AbstractCharacter kid, Transform target, KeyframeCurve arc, float seconds, Ride ride)
    {
        var start = kid.Transform.Position;
        var startRotation = kid.Transform.Rotation;
        return Over(seconds, progress =>
        {
            float height = arc.Evaluate(progress) * bounceHeightMultiplier;
            var position = Vector3.Lerp(start, target.Position, progress).Add(y: height);
            kid.Transform.SetPose(position, Blend.Lerp(startRotation, target.Rotation, progress));
        }, asLongAs: () => ride.IsCurrent);
    }

    public void Slide(PizzaCustomer kid)
    {
        kid.StartTask(task => SlideCoroutine(task, kid));
        Park.PlayAudio(AudioId.Playground_Slide);
        Park.PlayAudio(AudioId.Playground_Swing_Cheer);
    }

    IEnumerator<Wait> SlideCoroutine(CharacterTask task, PizzaCustomer kid)
    {
        var ride = rides.StartNew();
        kid.LeaveSeat();
        kid.SetSitPoseActive(true);
        kid.SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);
        foreach (var point in slidePoints) yield return Move(kid, point, straight, slideDuration, ride);
        Park.PlayAudio(AudioId.Playground_Slide_Small_Bump);
        Park.PlayAudio(AudioId.Playground_Kids_Collide);
        yield return Wait.For(BounceAwayCoroutine(task, kid));
    }

    IEnumerator<Wait> BounceAwayCoroutine(CharacterTask task, PizzaCustomer kid)
    {
        const float SecondsOnGround = .8f;
        // Offset along the z axis for a kid without a free peg, who lands in front of the first peg.
        const float OffsetWithoutPeg = -.7f;
        var ride = rides.Current;
        var peg = GetAvailablePeg(bouncePegs, random: true);
        bool canSit = peg is not null && task.TryReserve(peg);
        var landing = (peg ?? bouncePegs[0]).Transform;
        var end = landing.Position.Add(z: canSit ? 0 : OffsetWithoutPeg);
        yield return BounceTo(kid, end, landing.Rotation, ride);
        kid.Transform.SetPose(end, landing.Rotation);
        yield return Wait.Seconds(SecondsOnGround);
        if (canSit) kid.SitOn(peg!);
        kid.SetSitPoseActive(false);
        kid.Jump();
    }

    Coroutine BounceTo(PizzaCustomer kid, Vector3 end, Quaternion endRotation, Ride ride)
    {
        var start = kid.Transform.Position;
        var startRotation = kid.Transform.Rotation;
        return Over(bounceDuration, progress =>
        {
            // A kid who was interrupted further up on the chute falls first.
            float fall = Blend.Lerp(start.Y, 0, 4 * progress);
            float height = MathF.Max(bounceArc.Evaluate(progress) * bounceHeightMultiplier, fall);
            var position = Vector3.Lerp(start, end, progress).With(y: height);
            kid.Transform.SetPose(position, Blend.Lerp(startRotation, endRotation, progress));
        }, asLongAs: () => ride.IsCurrent);
    }
}
