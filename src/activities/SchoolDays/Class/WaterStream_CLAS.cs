namespace Mobbi.SchoolDays;

/// <summary>Water tap of the wash basin. A tap on it runs the water for a few seconds, or stops it if it is already running.</summary>
public sealed class WaterStream_CLAS : Component, IPointerClick
{
    const float FlowSeconds = 2;

    public ParticleSystem water = null!;

    Coroutine? flowing;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        bool wasFlowing = flowing is { IsRunning: true };
        flowing?.Stop();
        TurnOff();
        if (!wasFlowing) flowing = RunCoroutine(RunWater());
    }

    void TurnOff()
    {
        if (!water.IsPlaying) return;
        water.Stop();
        Object.TriggerAnimation("Close");
        Sound.Stop(SFX.sd_bathroom_sink_sequence, Transform);
    }

    IEnumerator<Wait> RunWater()
    {
        water.Play();
        Object.TriggerAnimation("Open");
        Sound.PlayIfIdle(SFX.sd_bathroom_sink_sequence, Transform);
        yield return Wait.Seconds(FlowSeconds);
        TurnOff();
    }
}
