using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Interactions;

/// <summary>
/// A slide with steps. A figure climbs up, waits for a tap, slides down, lands on its bottom and goes again; the next one waits at the
/// foot. Its figures must be ready to jump in the air, for that is where the steps are.
/// </summary>
/// <example when="Rides and drives" seen="PlayHouse/Playroom"/>
public class ClimbingSlide : Component
{
    const float SlideSeconds = .4f;

    public Transform slideFirstStep = null!;
    public Transform startSlidePoint = null!;
    public SlidePath slidePath = null!;
    public AttachPoint topAttachpoint = null!;
    public AttachPoint bottomAttachpoint = null!;

    readonly HashSet<MobbiTottle> riders = [];

    public bool IsAvailable => bottomAttachpoint.IsAvailable;

    /// <summary>Somebody is at the top, or climbs there.</summary>
    public bool HasKidWaitingToSlide => !topAttachpoint.IsAvailable;

    public bool IsBothAttachPointsAvailable => IsAvailable && !HasKidWaitingToSlide;

    /// <summary>Of the hop from the top onto the chute.</summary>
    protected virtual float HopHeight => 1;

    /// <summary>It is on the steps or the chute.</summary>
    public bool HasRider(MobbiTottle figure) => riders.Contains(figure);

    /// <summary>Runs to the foot, and climbs if nobody is at the top.</summary>
    public void Play(MobbiTottle figure)
    {
        if (bottomAttachpoint.IsOccupiedBy(figure)) ClimbSlideAndPlay(figure);
        else if (!figure.IsAttached) Send(figure, task => RunToFoot(task, figure));
    }

    public void ClimbSlideAndPlay(MobbiTottle figure)
    {
        if (topAttachpoint.IsAvailable && CanClimb(figure)) Send(figure, task => Climb(task, figure));
    }

    /// <summary>Whoever is on its way already goes on: a second tap would leave it at the top of the chute.</summary>
    public void GoDownSlide(MobbiTottle figure)
    {
        if (!HasRider(figure)) Send(figure, task => SlideDown(task, figure));
    }

    /// <summary>
    /// Sends up whoever waits at the foot, and down whoever is at the top. False for anybody else, and while there is no room at the top.
    /// </summary>
    public bool HandleTapOn(MobbiTottle figure)
    {
        if (topAttachpoint.IsOccupiedBy(figure)) GoDownSlide(figure);
        else if (bottomAttachpoint.IsOccupiedBy(figure) && !HasKidWaitingToSlide) ClimbSlideAndPlay(figure);
        else return false;
        return true;
    }

    /// <summary>Whoever waits at the foot goes up, if nobody is at the top.</summary>
    protected void SlideQueue()
    {
        if (bottomAttachpoint.Attached is MobbiTottle next) ClimbSlideAndPlay(next);
    }

    protected virtual bool CanClimb(MobbiTottle figure) => true;

    protected virtual void Send(MobbiTottle figure, Func<FigureTask, IEnumerator<Wait>> job) => figure.Do(job);

    /// <summary>It sets out for the foot, and may never get there.</summary>
    protected virtual void HandleSent(MobbiTottle figure) { }

    protected virtual void HandleTopReached(MobbiTottle figure) { }

    protected virtual void HandleSliding(MobbiTottle figure) { }

    protected virtual void HandleBump(MobbiTottle figure) { }

    /// <summary>Where it lands, from where the chute ends.</summary>
    protected virtual Vector3 LandingFrom(Vector3 end) => end with { Z = end.Z * -3 };

    /// <summary>It has had its turn. True if it has something else to do now.</summary>
    protected virtual bool HandleDone(MobbiTottle figure) => !IsBothAttachPointsAvailable;

    IEnumerator<Wait> RunToFoot(FigureTask task, MobbiTottle figure)
    {
        HandleSent(figure);
        yield return task.SeekAttachPoint(bottomAttachpoint, .2f, doRun: true);
        // The next errand begins a frame later, when this one has tidied up. The same goes for those below.
        figure.NextFrame(SlideQueue);
    }

    IEnumerator<Wait> Climb(FigureTask task, MobbiTottle figure)
    {
        try
        {
            riders.Add(figure);
            topAttachpoint.ReserveFor(figure);
            yield return task.HopTo(() => slideFirstStep, .5f);
            yield return task.Step(onComplete =>
                topAttachpoint.CancelReservationFor(figure)
                && figure.JumpToAttachPoint(topAttachpoint, .5f, Utils.JumpCurve, 1, onComplete));
            figure.NextFrame(() => HandleTopReached(figure));
        }
        finally
        {
            riders.Remove(figure);
            topAttachpoint.CancelReservationFor(figure);
        }
    }

    IEnumerator<Wait> SlideDown(FigureTask task, MobbiTottle figure)
    {
        try
        {
            riders.Add(figure);
            yield return task.HopTo(() => startSlidePoint, .25f, HopHeight);
            HandleSliding(figure);
            yield return task.Step(onComplete =>
            {
                slidePath.SlideAlongPath(figure, SlideSeconds, onComplete);
                return true;
            });
            SlideQueue();
            HandleBump(figure);
            var end = LandingFrom(figure.Transform.Position) with { Y = figure.groundLevel };
            yield return task.Step(onComplete =>
                figure.TrySetState(new BounceOnButtState(end, BounceOnButtState.BounceCurve, 2, onComplete)));
            yield return task.Gesture(figure.Celebrate);
        }
        finally { riders.Remove(figure); }
        if (HandleDone(figure)) yield break;
        yield return Wait.Seconds(.3f);
        yield return task.TurnTo(bottomAttachpoint.Transform);
        figure.NextFrame(() => Play(figure));
    }
}
