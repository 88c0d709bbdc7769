using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>Comes in and shows whose turn it is.</summary>
public class CallingDoctor : PracticeFigure
{
    public CallingBubble SpeechBubble = null!;

    public void GoToCallingPosition(Texture? whoseTurn, Transform doctorStandingPoint, Action doOnComplete) =>
        Do(task => Call(task, whoseTurn, doctorStandingPoint, doOnComplete));

    public void Leave(Transform doctorRespawnPoint)
    {
        SpeechBubble.Pop();
        Do(task => WalkOut(task, doctorRespawnPoint));
    }

    // Who calls from the door stays there, with the bubble where a finger gets at it.
    protected override bool IsOnFloor => !SpeechBubble.IsShown && base.IsOnFloor;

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
