using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>Doctor who enters the waiting room to call the next patient.</summary>
public class CallingDoctor : PracticeFigure
{
    public CallingBubble SpeechBubble = null!;

    public void GoToCallingPosition(Texture? whoseTurn, Transform doctorStandingPoint, Action doOnComplete) =>
        StartTask(task => Call(task, whoseTurn, doctorStandingPoint, doOnComplete));

    public void Leave(Transform doctorRespawnPoint)
    {
        SpeechBubble.Pop();
        StartTask(task => WalkOut(task, doctorRespawnPoint));
    }

    // While the speech bubble is visible, other figures must not push the doctor aside, so that the player can reach the bubble.
    protected override bool IsFreeOnFloor => !SpeechBubble.IsShown && base.IsFreeOnFloor;

    static IEnumerator<Wait> WalkOut(FigureTask task, Transform exit)
    {
        yield return Wait.Seconds(.5f);
        yield return task.Seek(exit);
        yield return task.TurnTo(Viewer);
    }

    IEnumerator<Wait> Call(FigureTask task, Texture? whoseTurn, Transform target, Action doOnComplete)
    {
        yield return task.Seek(target);
        SpeechBubble.Show(whoseTurn);
        doOnComplete();
        yield return task.TurnTo(Viewer);
    }
}
