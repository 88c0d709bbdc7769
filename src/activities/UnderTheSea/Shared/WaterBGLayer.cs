namespace Mobbi.UnderTheSea;

/// <summary>A picture of water that scrolls sideways, and swells and sinks.</summary>
public sealed class WaterBGLayer : Component
{
    public float scaleChangeMultiplier = .1f;
    public float scaleChangeFrequency = 1;

    /// <summary>Widths of the picture in a second, and after which it repeats.⧉2</summary>
    public float speed;
    public float period = 1;

    Renderer look = null!;
    Vector3 restScale;
    float offset;
    float time;

    protected override void OnStarted()
    {
        look = this.Require<Renderer>();
        restScale = Transform.LocalScale;
    }

    protected override void OnUpdate()
    {
        offset = (offset + speed * Time.Delta).Wrapped(period);
        look.Properties.Set(Surface.DecalOffset, new Vector2(offset, 0));
        time = (time + scaleChangeFrequency * Time.Delta).Wrapped(2);
        float swell = 2 * Easing.Quadratic.InOut(time.PingPong(1)) - 1;
        Transform.LocalScale = restScale with { Y = restScale.Y * (1 + scaleChangeMultiplier * swell) };
    }
}
