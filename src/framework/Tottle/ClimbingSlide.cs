using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Interactions;

/// <summary>
/// Playground slide with steps. A figure climbs up, waits at the top until tapped, slides down, lands on its bottom, and starts again. The
/// next figure waits at the foot of the steps. The steps are above the ground, so figures must override
/// <see cref="MobbiTottle.CanEnterState"/> to allow a <see cref="JumpingState"/> there.
/// </summary>
/// <example section="Vehicles and rides" seen="PlayHouse/Playroom"/>
public class ClimbingSlide : Component
{
    // Distance from the foot of the steps at which a running figure has arrived, in units.
    const float FootDistance = .2f;

    // Duration of each of the two jumps up the steps, in seconds.
    const float StepSeconds = .5f;

    // Duration of the jump from the top onto the chute, in seconds.
    const float HopSeconds = .25f;

    const float SlideSeconds = .4f;

    // Delay after the ride before the figure returns to the foot of the steps, in seconds.
    const float ReturnDelay = .3f;

    // Factor between the z coordinate of the chute's end and that of the position where a figure lands.
    const float LandingDepthFactor = -3;

    public Transform slideFirstStep = null!;
    public Transform startSlidePoint = null!;
    public SlidePath slidePath = null!;
    public AttachPoint topAttachpoint = null!;
    public AttachPoint bottomAttachpoint = null!;

    readonly HashSet<MobbiTottle> riders = [];

    public bool IsAvailable => bottomAttachpoint.IsAvailable;

    /// <summary>Whether a figure is at the top of the slide or on its way there.</summary>
    public bool HasKidWaitingToSlide => !topAttachpoint.IsAvailable;

    public bool IsBothAttachPointsAvailable => IsAvailable && !HasKidWaitingToSlide;

    /// <summary>Height of a figure's hop from the top of the slide onto the chute, in world units.</summary>
    protected virtual float HopHeight => 1;

    /// <summary>Whether a figure is climbing the steps of the slide or sliding down.</summary>
    public bool HasRider(MobbiTottle figure) => riders.Contains(figure);

    /// <summary>Makes a figure play on the slide: it runs to the foot of the steps, and climbs up if the top is free.</summary>
    public void Play(MobbiTottle figure)
    {
        if (bottomAttachpoint.IsOccupiedBy(figure)) ClimbSlideAndPlay(figure);
        else if (!figure.IsAttached) AssignTask(figure, RunToFoot);
    }

    IEnumerator<Wait> RunToFoot(FigureTask task)
    {
        HandleApproachStarted(task.Figure);
        yield return task.SeekAttachPoint(bottomAttachpoint, FootDistance, doRun: true);
        // Waits a frame, so that the next task starts after the clean-up of this one. The same applies to the tasks below.
        task.Figure.NextFrame(SlideQueue);
    }

    /// <summary>Lets the figure waiting at the foot of the slide climb up, if the top is free.</summary>
    protected void SlideQueue()
    {
        if (bottomAttachpoint.Attached is MobbiTottle next) ClimbSlideAndPlay(next);
    }

    public void ClimbSlideAndPlay(MobbiTottle figure)
    {
        if (topAttachpoint.IsAvailable && CanClimb(figure)) AssignTask(figure, Climb);
    }

    IEnumerator<Wait> Climb(FigureTask task)
    {
        var figure = task.Figure;
        try
        {
            riders.Add(figure);
            topAttachpoint.ReserveFor(figure);
            yield return task.HopTo(() => slideFirstStep, StepSeconds);
            yield return JumpToTop(task);
            figure.NextFrame(() => HandleTopReached(figure));
        }
        finally
        {
            riders.Remove(figure);
            topAttachpoint.CancelReservationFor(figure);
        }
    }

    Wait JumpToTop(FigureTask task) => task.Step(onComplete =>
    {
        // The jump makes a reservation of its own, which requires that the top is available.
        bool wasReserved = topAttachpoint.CancelReservationFor(task.Figure);
        return wasReserved
            && task.Figure.JumpToAttachPoint(topAttachpoint, StepSeconds, Utils.JumpCurve, curveMultiplier: 1, onComplete);
    });

    /// <summary>
    /// Handles a tap on a figure. A figure at the top slides down, and a figure at the foot of the steps climbs up if the top is free.
    /// Returns false if neither applies.
    /// </summary>
    public bool TryHandleTap(MobbiTottle figure)
    {
        if (topAttachpoint.IsOccupiedBy(figure))
        {
            GoDownSlide(figure);
            return true;
        }
        if (HasKidWaitingToSlide || !bottomAttachpoint.IsOccupiedBy(figure)) return false;
        ClimbSlideAndPlay(figure);
        return true;
    }

    /// <summary>
    /// Makes the figure at the top of the slide slide down. Has no effect if it is already sliding, so that a second tap does not interrupt
    /// it.
    /// </summary>
    public void GoDownSlide(MobbiTottle figure)
    {
        if (!HasRider(figure)) AssignTask(figure, SlideDown);
    }

    IEnumerator<Wait> SlideDown(FigureTask task)
    {
        var figure = task.Figure;
        try
        {
            riders.Add(figure);
            yield return task.HopTo(() => startSlidePoint, HopSeconds, HopHeight);
            HandleSlideStarted(figure);
            yield return SlideAlongChute(task);
            SlideQueue();
            HandleLanding(figure);
            yield return BounceOnGround(task);
            yield return task.PlayGesture(figure.Celebrate);
        }
        finally { riders.Remove(figure); }
        if (TryLeave(figure)) yield break;
        yield return Wait.Seconds(ReturnDelay);
        yield return task.TurnTo(bottomAttachpoint.Transform);
        figure.NextFrame(() => Play(figure));
    }

    Wait SlideAlongChute(FigureTask task) => task.Step(onComplete =>
    {
        slidePath.SlideAlongPath(task.Figure, SlideSeconds, onComplete);
        return true;
    });

    Wait BounceOnGround(FigureTask task)
    {
        var figure = task.Figure;
        var end = GetLandingPosition(figure.Transform.Position) with { Y = figure.groundLevel };
        return task.Step(onComplete => figure.TrySetState(new BounceOnButtState(end, onComplete)));
    }

    protected virtual bool CanClimb(MobbiTottle figure) => true;

    protected virtual void AssignTask(MobbiTottle figure, Func<FigureTask, IEnumerator<Wait>> job) => figure.StartTask(job);

    /// <summary>
    /// Called when a figure starts to run to the slide. It may never arrive, for example if the player drags it away. Has no effect by
    /// default.
    /// </summary>
    protected virtual void HandleApproachStarted(MobbiTottle figure) { }

    protected virtual void HandleTopReached(MobbiTottle figure) { }

    protected virtual void HandleSlideStarted(MobbiTottle figure) { }

    protected virtual void HandleLanding(MobbiTottle figure) { }

    /// <summary>Returns where on the ground a figure lands after sliding down.</summary>
    /// <param name="end">Position of the figure at the end of the chute.</param>
    protected virtual Vector3 GetLandingPosition(Vector3 end) => end with { Z = end.Z * LandingDepthFactor };

    /// <summary>
    /// Called when a figure has slid down, to let it leave the slide. Returns false if the figure should climb up again. By default, it
    /// leaves if another figure is using the slide.
    /// </summary>
    protected virtual bool TryLeave(MobbiTottle figure) => !IsBothAttachPointsAvailable;
}
