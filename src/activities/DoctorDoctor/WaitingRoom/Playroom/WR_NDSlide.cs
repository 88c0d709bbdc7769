using Mobbi.Interactions;
using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>A kid climbs up, waits for a tap, slides down and lands on its bottom. The next one waits at the foot.</summary>
sealed class WR_NDSlide : WR_NonDraggableProp
{
    public Transform slideFirstStep = null!, startSlidePoint = null!;
    public SlidePath slidePath = null!;
    public WR_SlideAttachPoint topAttachpoint = null!;
    public WR_SlideBottomAttachPoint bottomAttachpoint = null!;

    public override AttachPoint AttachPoint => bottomAttachpoint;
    public override bool IsAvailable => bottomAttachpoint.IsAvailable;
    public bool HasKidWaitingToSlide => !topAttachpoint.IsAvailable;

    bool IsBothAttachPointsAvailable => IsAvailable && !HasKidWaitingToSlide;

    public override void Play(WR_Tottle kid)
    {
        if (bottomAttachpoint.IsOccupiedBy(kid)) ClimbSlideAndPlay(kid);
        else if (!kid.IsAttached) kid.Go(errand => RunToFoot(errand, kid));
    }

    public void ClimbSlideAndPlay(WR_Tottle kid)
    {
        if (topAttachpoint.IsAvailable && !kid.IsDancing) kid.Go(errand => Climb(errand, kid));
    }

    public void GoDownSlide(WR_Tottle kid) => kid.Go(errand => SlideDown(errand, kid));

    public void HandleTimeout()
    {
        if (topAttachpoint.Attached is not WR_Tottle kid) return;
        Room.PlayAudio(AudioId.Prompt);
        kid.WaveAt(null);
    }

    protected override void OnCreated()
    {
        topAttachpoint.OnItemAttached += HandleItemAttached;
        bottomAttachpoint.OnItemAttached += HandleItemAttached;
    }

    /// <summary>Errands that follow each other begin a frame apart, when the last has tidied up.</summary>
    static void Then(WR_Tottle kid, Action next) => kid.Run(Utils.DoNextFrame(next));

    void HandleItemAttached(IAttachable item, AttachPoint point) => ((WR_Tottle)item).CurrentNonDraggableProp = this;

    void SlideQueue()
    {
        if (bottomAttachpoint.Attached is WR_Tottle next) ClimbSlideAndPlay(next);
    }

    IEnumerator<Wait> RunToFoot(Errand errand, WR_Tottle kid)
    {
        kid.TryPlayAfterTime();
        yield return errand.SeekAttachPoint(bottomAttachpoint, .2f, doRun: true);
        Then(kid, SlideQueue);
    }

    IEnumerator<Wait> Climb(Errand errand, WR_Tottle kid)
    {
        try
        {
            kid.IsOnSlide = true;
            topAttachpoint.ReserveFor(kid);
            yield return kid.HopTo(errand, () => slideFirstStep.Position, .5f, 1);
            yield return errand.Step(done =>
                topAttachpoint.CancelReservationFor(kid) && kid.JumpToAttachPoint(topAttachpoint, .5f, kid.jumpCurve, 1, done));
            if (Room.IsRadioPlaying) Then(kid, kid.DiscoDance);
        }
        finally
        {
            kid.IsOnSlide = false;
            topAttachpoint.CancelReservationFor(kid);
        }
    }

    IEnumerator<Wait> SlideDown(Errand errand, WR_Tottle kid)
    {
        try
        {
            kid.IsOnSlide = true;
            yield return kid.HopTo(errand, () => startSlidePoint.Position, .25f, 1);
            Room.PlayAudio(AudioId.Slide);
            Room.PlayAudio(AudioId.KidWee);
            yield return errand.Step(done =>
            {
                slidePath.SlideAlongPath(kid, .4f, done);
                return true;
            });
            SlideQueue();
            Room.PlayAudio(AudioId.KidDoink);
            var end = kid.FloorAt(0, 0) with { Z = kid.Transform.Position.Z * -3 };
            yield return errand.Step(done => kid.TrySetState(new BounceOnButtState(end, BounceOnButtState.Bounces, 2, done)));
            yield return errand.Gesture(kid.Celebrate);
        }
        finally { kid.IsOnSlide = false; }
        if (Room.IsRadioPlaying) Then(kid, kid.DiscoDance);
        else if (!IsBothAttachPointsAvailable) kid.TryPlayAfterTime();
        else
        {
            yield return Wait.Seconds(.3f);
            yield return errand.TurnTo(bottomAttachpoint.Transform);
            Then(kid, () => Play(kid));
        }
    }
}
