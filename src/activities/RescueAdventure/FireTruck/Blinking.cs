namespace Mobbi.RescueAdventure;

/// <summary>
/// Component that makes a light pulsate softly. There are no hard flashes, which could be harmful to photosensitive players.
/// </summary>
public sealed class Blinking : Component
{
    /// <summary>Frequency at which the light pulsates, in cycles per second.</summary>
    public float frequency = 1.4f;

    protected override void OnUpdate()
    {
        float phase = (float)Time.Now * frequency * MathF.Tau;
        this.Require<Glow>().Intensity = .7f + .5f * MathF.Sin(phase);
    }
}
