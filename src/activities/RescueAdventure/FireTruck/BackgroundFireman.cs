namespace Mobbi.RescueAdventure;

/// <summary>Component for a fireman who stands at the finish gate and waves when he is tapped.</summary>
public sealed class BackgroundFireman : Human
{
    /// <summary>Cooldown after a tap during which the fireman ignores further taps, in seconds.</summary>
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
