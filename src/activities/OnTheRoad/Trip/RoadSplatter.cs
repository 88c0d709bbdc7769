namespace Mobbi.OnTheRoad;

/// <summary>Water that splashes up wherever something falls into it, with a few sprays in turn.</summary>
public sealed class RoadSplatter : Component
{
    public ParticleSystem[] splatters = [];

    int splatterIndex;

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
