namespace Mobbi.DoctorDoctor;

/// <summary>Comes in and shows whose turn it is.</summary>
sealed class WR_TottleDoctor : WR_Tottle
{
    public WR_SpeechBubble SpeechBubble = null!;

    public void GoToCallingPosition(WR_Tottle kidToCall, Transform doctorStandingPoint, Action doOnComplete) =>
        Do(errand => Call(errand, kidToCall, doctorStandingPoint, doOnComplete));

    public void Leave(Transform doctorRespawnPoint)
    {
        SpeechBubble.Pop();
        Do(errand => WalkOut(errand, doctorRespawnPoint));
    }

    static IEnumerator<Wait> WalkOut(Errand errand, Transform exit)
    {
        yield return Wait.Seconds(.5f);
        yield return errand.Seek(exit);
    }

    IEnumerator<Wait> Call(Errand errand, WR_Tottle kid, Transform place, Action doOnComplete)
    {
        yield return errand.Seek(place);
        SpeechBubble.Show(kid.KidPicture);
        doOnComplete();
        yield return errand.TurnTo(Viewer);
    }
}
