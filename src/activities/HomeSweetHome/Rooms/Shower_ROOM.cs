namespace Mobbi.HomeSweetHome;

/// <summary>Shower that runs while a figure is standing under it, or when toggled by a tap. The cold water startles the figure.</summary>
public sealed class Shower_ROOM : AbstractTappable
{
    /// <summary>Pause after each startled reaction of the figure to the cold water, in seconds.</summary>
    const float StartleInterval = 1.6f;

    public ParticleSystem water = null!;

    /// <summary>Attach point for a figure under the shower.</summary>
    public AttachPoint showerAP = null!;

    Coroutine? pouring;

    public bool IsWaterOn => pouring is { IsRunning: true };

    public void TurnOnShower()
    {
        if (!IsWaterOn) Restart(ref pouring, Pour());
    }

    public void TurnOffShower() => pouring?.Stop();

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
                yield return Wait.Seconds(StartleInterval);
            }
        }
        finally
        {
            // The animator is null if the whole scene is being destroyed.
            this.Get<Animator>()?.SetTrigger("Close");
            water.Stop();
            Sound.Stop(SFX.hh_mobbi_wateringCan_loop, Transform);
        }
    }
}
