namespace Mobbi.HomeSweetHome;

/// <summary>Runs while somebody stands below it, or since a tap. It is colder than one thinks.</summary>
public sealed class Shower_ROOM : AbstractTappable
{
    const float FrightSeconds = 1.6f;

    public ParticleSystem water = null!;
    public AttachPoint showerAP = null!;

    Coroutine? running;

    public bool IsWaterOn => running is { IsRunning: true };

    public void TurnOnShower()
    {
        if (!IsWaterOn) Restart(ref running, Pour());
    }

    public void TurnOffShower() => running?.Stop();

    protected override void OnStarted()
    {
        showerAP.OnItemAttached += (_, _) => TurnOnShower();
        showerAP.OnItemDetached += (_, _) => TurnOffShower();
    }

    protected override void HandleTap()
    {
        if (IsWaterOn) TurnOffShower();
        else TurnOnShower();
    }

    IEnumerator<Wait> Pour()
    {
        try
        {
            this.Require<Animator>().SetTrigger("Open");
            water.Play();
            Sound.PlayIfIdle(SFX.hh_mobbi_wateringCan_loop, Transform);
            while (true)
            {
                yield return Wait.Seconds(.4f);
                (showerAP.Attached as RoomTottle)?.Freak();
                yield return Wait.Seconds(FrightSeconds);
            }
        }
        finally
        {
            // It may be the end of the whole house.
            this.Get<Animator>()?.SetTrigger("Close");
            water.Stop();
            Sound.Stop(SFX.hh_mobbi_wateringCan_loop, Transform);
        }
    }
}
