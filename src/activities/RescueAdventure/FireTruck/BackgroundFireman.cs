namespace Mobbi.RescueAdventure;

/// <summary>Somebody who stays behind. A tap makes him wave.</summary>
public sealed class BackgroundFireman : Human
{
    /// <summary>Seconds until he answers again.</summary>
    const float WaveTime = 2.6f;

    Coroutine? wave;

    public override bool CanBeDragged => false;

    public override void OnTap(PointerEvent eventData)
    {
        if (wave is { IsRunning: true }) return;
        this.WaveAtViewer();
        After(ref wave, WaveTime, static () => { });
    }

    public void WaveGoodbye() => Trigger("Wave", .3f);
}
