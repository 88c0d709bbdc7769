namespace Mobbi.OnTheRoad;

/// <summary>Emits water splashes. Cycles through several particle systems, so that splashes can overlap.</summary>
public sealed class RoadSplatter : Component
{
    public ParticleSystem[] splatters = [];

    int splatterIndex;

    /// <summary>Emits a water splash at a position. The height is ignored.</summary>
    public void SpawnSplatter(Vector3 position)
    {
        CameraEffects.Instance?.ShakeCamera(.3f, .1f);
        Sound.PlayIfIdle(SFX.default_splash, Transform);
        var splatter = splatters[splatterIndex];
        splatter.Clear();
        splatter.Transform.Position = position with { Y = Transform.Position.Y };
        splatter.Play();
        splatterIndex = (splatterIndex + 1) % splatters.Length;
    }
}
