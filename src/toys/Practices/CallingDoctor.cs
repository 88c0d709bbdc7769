using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>Comes in and shows whose turn it is.</summary>
public class CallingDoctor : PracticeFigure
{
    public CallingBubble SpeechBubble = null!;

    public void GoToCallingPosition(Texture? whoseTurn, Transform doctorStandingPoint, Action doOnComplete) =>
        Do(errand => Call(errand, whoseTurn, doctorStandingPoint, doOnComplete));

    public void Leave(Transform doctorRespawnPoint)
    {
        SpeechBubble.Pop();
        Do(errand => WalkOut(errand, doctorRespawnPoint));
    }

    // Who calls from the door stays there, with the bubble where a finger gets at it.
    protected override bool IsOnFloor => !SpeechBubble.IsShown && base.IsOnFloor;

    static IEnumerator<Wait> WalkOut(FigureTask errand, Transform exit)
    {
        yield return Wait.Seconds(.5f);
        yield return errand.Seek(exit);
        yield return errand.TurnTo(Viewer);
    }

    IEnumerator<Wait> Call(FigureTask errand, Texture? whoseTurn, Transform place, Action doOnComplete)
    {
        yield return errand.Seek(place);
        SpeechBubble.Show(whoseTurn);
        doOnComplete();
        yield return errand.TurnTo(Viewer);
    }
}
