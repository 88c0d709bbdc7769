using Mobbi.AttachPoints;
using Mobbi.Interactions;
using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>Playground slide in the playroom of a waiting room.</summary>
public sealed class PlayroomSlide : ClimbingSlide, IPlaything
{
    /// <summary>
    /// Delay before the next figure climbs the slide, in seconds. Gives the player time to put the last figure back on it.
    /// </summary>
    const float QueueDelay = 2;

    public string[] slideSounds = [];
    public string bumpSound = "";
    public string promptSound = "";

    WaitingFigure? approachingFigure;

    AttachPoint IPlaything.AttachPoint => bottomAttachpoint;

    /// <summary>Whether the bottom of the slide is free and no figure is on its way to the slide.</summary>
    bool IPlaything.IsAvailable => IsAvailable && approachingFigure.AliveOrNull()?.IsGoingTo(this) != true;

    void IPlaything.Play(WaitingFigure figure)
    {
        approachingFigure = figure;
        Play(figure);
    }

    /// <summary>
    /// Called after the player has been idle. A figure waiting at the top of the slide waves, to prompt the player to tap it.
    /// </summary>
    public void HandleTimeout()
    {
        if (topAttachpoint.Attached is not WaitingFigure figure) return;
        figure.Room.PlayAudio(promptSound);
        figure.WaveAtCamera();
    }

    protected override void OnCreated()
    {
        topAttachpoint.OnItemAttached += HandleItemAttached;
        bottomAttachpoint.OnItemAttached += HandleItemAttached;
        topAttachpoint.OnItemDetached += (_, _) => After(QueueDelay, SlideQueue);
    }

    protected override bool CanClimb(MobbiTottle figure) => ((WaitingFigure)figure).HasTimeToPlay;
    protected override void AssignTask(MobbiTottle figure, Func<FigureTask, IEnumerator<Wait>> job) =>
        ((WaitingFigure)figure).TryStartTask(job);
    protected override void HandleApproachStarted(MobbiTottle figure) => ((WaitingFigure)figure).TryPlayAfterTime();
    protected override void HandleTopReached(MobbiTottle figure) => ((WaitingFigure)figure).TryAmbientActivity();

    protected override void HandleSlideStarted(MobbiTottle figure)
    {
        var room = ((WaitingFigure)figure).Room;
        foreach (string sound in slideSounds) room.PlayAudio(sound);
    }

    protected override void HandleLanding(MobbiTottle figure) => ((WaitingFigure)figure).Room.PlayAudio(bumpSound);

    protected override bool TryLeave(MobbiTottle figure)
    {
        var waitingFigure = (WaitingFigure)figure;
        if (waitingFigure.TryAmbientActivity()) return true;
        if (IsBothAttachPointsAvailable) return false;
        waitingFigure.TryPlayAfterTime();
        return true;
    }

    void HandleItemAttached(IAttachable item, AttachPoint point) => ((WaitingFigure)item).CurrentNonDraggableProp = this;
}
