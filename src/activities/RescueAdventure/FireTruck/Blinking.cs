namespace Mobbi.RescueAdventure;

/// <summary>A light that swells softly, as blue lights do: a whole picture must never flash.</summary>
public sealed class Blinking : Component
{
    public float frequency = 1.4f;

    protected override void OnUpdate() => this.Require<Glow>().Intensity = .7f + .5f * MathF.Sin((float)Time.Now * frequency * MathF.Tau);
}
