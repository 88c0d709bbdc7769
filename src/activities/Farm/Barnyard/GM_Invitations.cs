namespace Mobbi.Farm;

/// <summary>Plays the barnyard's two introductory sequences, which show the player what to do.</summary>
public sealed class GM_Invitations : Component
{
    Coroutine? invitation;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    public void InviteToPlay() => Restart(ref invitation, InviteInMorning());

    public void InviteToFeed() => CallAfter(1.5f, Barnyard.SendInTractor);

    // Coroutine of the first introductory sequence. The rooster crows just as the sun starts to rise.
    IEnumerator<Wait> InviteInMorning()
    {
        yield return Wait.Seconds(.6f);
        Barnyard.WakeUpRooster();
        yield return Wait.Seconds(2.2f);
        Barnyard.CockADoodleDoo();
        yield return Wait.Seconds(1.8f);
        Barnyard.SendInKids();
    }
}
