using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// The slide. Its occupy pegs are the steps from the lowest one up. It moves one kid at a time: whoever is overtaken gets to the end of his
/// move at once. Each move is an errand of the kid, so a finger that takes him frees the peg that he was bound for.
/// </summary>
public sealed class ParkSlide : PizzaParkStation
{
    /// <summary>Where kids land, and the steps on which the first ones stand.⧉2</summary>
    public List<BaseSnapPeg> bouncePegs = [];
    public List<BaseSnapPeg> initialOccupyPegs = [];

    public BaseSnapPeg topOfChute = null!;

    /// <summary>From the top down.</summary>
    public Transform[] slidePoints = [];

    /// <summary>Heights of a step and of the bounce, over the share of their time.⧉2</summary>
    public KeyCurve stepUpArc = new((0, 0), (.4f, .35f), (1, 0));
    public KeyCurve bounceArc = new((0, .2f), (.35f, .9f), (.7f, 0), (.85f, .15f), (1, 0));

    public float bounceHeightMultiplier = 1.2f;

    /// <summary>Seconds; the last one is for each stretch of the chute.⧉3</summary>
    public float bounceDuration = 1;
    public float stepDuration = 1;
    public float slideDuration = .15f;

    readonly RunToken rides = new();

    static PizzaParkController Park => PizzaParkController.Instance!;

    public void Initialize(IEnumerable<PizzaCustomer> kids)
    {
        Chance.Shuffle(initialOccupyPegs);
        foreach (var (kid, peg) in kids.Zip(initialOccupyPegs)) kid.SitOn(peg);
    }

    public bool IsReadyToSlide(Animal animal) => animal.Seat == topOfChute;

    /// <returns>-1 for who is on none.</returns>
    public int WhichStep(Animal animal) => occupyPegs.FindIndex(step => step == animal.Seat);

    /// <returns>False if the next step is taken.</returns>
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
        var run = rides.Next();
        var kid = task.Figure;
        kid.LeaveSeat();
        task.Reserve(step);
        var from = kid.Transform.Position;
        var rotation = kid.Transform.Rotation;
        yield return Over(stepDuration, progress =>
        {
            var position =
                Vector3.Lerp(from, step.Transform.Position, progress).Add(y: stepUpArc.Evaluate(progress) * bounceHeightMultiplier);
            kid.Transform.SetPose(position, Blend.Lerp(rotation, step.Transform.Rotation, progress));
        }, asLongAs: () => run.IsNewest);
        kid.SitOn(step);
    }

    IEnumerator<Wait> SlideCoroutine(CharacterTask task, PizzaCustomer kid)
    {
        var run = rides.Next();
        kid.LeaveSeat();
        kid.SetSitPoseActive(true);
        kid.SetTemporaryObjectOfInterest(Camera.For(this).Transform, 3, true);
        foreach (var point in slidePoints)
        {
            var from = kid.Transform.Position;
            var rotation = kid.Transform.Rotation;
            yield return Over(slideDuration,
                progress => kid.Transform.SetPose(Vector3.Lerp(from, point.Position, progress),
                Blend.Lerp(rotation, point.Rotation, progress)),
                asLongAs: () => run.IsNewest);
        }
        Park.PlayAudio(AudioId.Playground_Slide_Small_Bump);
        Park.PlayAudio(AudioId.Playground_Kids_Collide);
        // One who was overtaken must not overtake in turn whoever has just set out.
        yield return Wait.For(BounceAwayCoroutine(task, kid, run.IsNewest ? rides.Next() : rides.Current));
    }

    IEnumerator<Wait> BounceAwayCoroutine(CharacterTask task, PizzaCustomer kid, RunToken.RunOf run)
    {
        var free = GetAvailablePeg(bouncePegs, random: true);
        bool hasPeg = free is not null && task.Reserve(free);
        var landing = (free ?? bouncePegs[0]).Transform;
        var from = kid.Transform.Position;
        var rotation = kid.Transform.Rotation;
        var to = landing.Position.Add(z: hasPeg ? 0 : -.7f);
        yield return Over(bounceDuration, progress =>
        {
            var position = Vector3.Lerp(from, to, progress).With(y: MathF.Max(bounceArc.Evaluate(progress), 0) * bounceHeightMultiplier);
            kid.Transform.SetPose(position, Blend.Lerp(rotation, landing.Rotation, progress));
        }, asLongAs: () => run.IsNewest);
        kid.Transform.SetPose(to, landing.Rotation);
        yield return Wait.Seconds(.8f);
        if (hasPeg) kid.SitOn(free!);
        kid.SetSitPoseActive(false);
        kid.Jump();
    }
}
