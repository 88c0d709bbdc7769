using Mobbi.AttachPoints;
using Mobbi.Interactions;
using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>The slide of a playroom.</summary>
public sealed class PlayroomSlide : ClimbingSlide, IPlaything
{
    public string[] slideSounds = [];
    public string bumpSound = "";
    public string promptSound = "";

    WaitingFigure? comingKid;

    AttachPoint IPlaything.AttachPoint => bottomAttachpoint;

    /// <summary>Nobody is at its foot, and nobody is still on the way there.</summary>
    bool IPlaything.IsAvailable => IsAvailable && comingKid.OrNull()?.IsGoingTo(this) != true;

    void IPlaything.Play(WaitingFigure figure)
    {
        comingKid = figure;
        Play(figure);
    }

    /// <summary>Whoever waits at the top asks for a tap.</summary>
    public void HandleTimeout()
    {
        if (topAttachpoint.Attached is not WaitingFigure figure) return;
        figure.Room.PlayAudio(promptSound);
        figure.WaveAt(null);
    }

    protected override void OnCreated()
    {
        topAttachpoint.OnItemAttached += HandleItemAttached;
        bottomAttachpoint.OnItemAttached += HandleItemAttached;
        // Called away or carried off, it leaves the top to the next one, unless it is put back at once.
        topAttachpoint.OnItemDetached += (_, _) => After(2, SlideQueue);
    }

    protected override bool CanClimb(MobbiTottle figure) => ((WaitingFigure)figure).HasTimeToPlay;
    protected override void Send(MobbiTottle figure, Func<FigureTask, IEnumerator<Wait>> job) => ((WaitingFigure)figure).Go(job);
    protected override void HandleSent(MobbiTottle figure) => ((WaitingFigure)figure).TryPlayAfterTime();
    protected override void HandleTopReached(MobbiTottle figure) => ((WaitingFigure)figure).DoSomethingElse();

    protected override void HandleSliding(MobbiTottle figure)
    {
        foreach (string sound in slideSounds) ((WaitingFigure)figure).Room.PlayAudio(sound);
    }

    protected override void HandleBump(MobbiTottle figure) => ((WaitingFigure)figure).Room.PlayAudio(bumpSound);

    protected override bool HandleDone(MobbiTottle figure)
    {
        var guest = (WaitingFigure)figure;
        if (guest.DoSomethingElse()) return true;
        if (IsBothAttachPointsAvailable) return false;
        guest.TryPlayAfterTime();
        return true;
    }

    void HandleItemAttached(IAttachable item, AttachPoint point) => ((WaitingFigure)item).CurrentNonDraggableProp = this;
}
