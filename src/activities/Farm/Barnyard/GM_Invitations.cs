namespace Mobbi.Farm;

/// <summary>The two little films of the barnyard, which show what there is to do.</summary>
public sealed class GM_Invitations : Component
{
    Coroutine? morning;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    public void InviteToPlay() => Restart(ref morning, Morning());

    public void InviteToFeed() => CallAfter(1.5f, Barnyard.SendInTractor);

    // The crow comes just as the sun sets out.
    IEnumerator<Wait> Morning()
    {
        yield return Wait.Seconds(.6f);
        Barnyard.WakeUpRooster();
        yield return Wait.Seconds(2.2f);
        Barnyard.CockADoodleDoo();
        yield return Wait.Seconds(1.8f);
        Barnyard.SendInKids();
    }
}
