namespace Mobbi.RescueAdventure;

/// <summary>Light that pulses softly. It never flashes, to protect photosensitive players.</summary>
public sealed class Blinking : Component
{
    /// <summary>Pulse frequency of the light, in hertz.</summary>
    public float frequency = 1.4f;

    protected override void OnUpdate()
    {
        float phase = (float)Time.Now * frequency * MathF.Tau;
        this.Require<Glow>().Intensity = .7f + .5f * MathF.Sin(phase);
    }
}
