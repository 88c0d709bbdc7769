namespace Mobbi.RescueAdventure;

/// <summary>Fireman at the finish gate, who waves when tapped.</summary>
public sealed class BackgroundFireman : Human
{
    /// <summary>Tap cooldown, in seconds. Further taps are ignored during this time.</summary>
    const float TapCooldown = 2.6f;

    Coroutine? cooldown;

    public override bool CanBeDragged => false;

    public override void OnTap(PointerEvent eventData)
    {
        if (cooldown is not { IsRunning: true }) Restart(ref cooldown, WaveAndPause());
    }

    public void WaveGoodbye() => SetTriggerBriefly("Wave", resetAfter: .3f);

    IEnumerator<Wait> WaveAndPause()
    {
        this.WaveAtViewer();
        yield return Wait.Seconds(TapCooldown);
    }
}
