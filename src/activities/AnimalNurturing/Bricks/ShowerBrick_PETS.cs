namespace Mobbi.AnimalNurturing;

/// <summary>Brick that gives the pet a shower in the tub.</summary>
public sealed class ShowerBrick_PETS : JumpingBrick
{
    public WaterStream waterStream = null!;

    /// <summary>Shower nozzle from which the water flows.</summary>
    public Transform startStream = null!;

    /// <summary>Particle system for the fine drops around the shower's water stream.</summary>
    public ParticleSystem drops = null!;

    protected override void PlayTapSound() => Sound.PlayIfIdle(SFX.pets_bathroom_brick_shower);

    protected override void TurnOn()
    {
        waterStream.SetActive(true);
        drops.Play();
        Sound.PlayIfIdle(SFX.pets_bathroom_sink_loop);
    }

    protected override void TurnOff()
    {
        Sound.Stop(SFX.pets_bathroom_sink_loop);
        waterStream.SetActive(false);
        drops.Stop();
        if (House.IsAlive()) Sound.PlayIfIdle(SFX.pets_bathroom_sink_tap_off);
    }

    protected override void OnLateUpdate() => waterStream.UpdateStream(startStream);
}
