namespace Mobbi.UnderTheSea;

/// <summary>Background layer of water, whose texture scrolls horizontally and swells up and down.</summary>
public sealed class WaterBGLayer : Component
{
    public float scaleChangeMultiplier = .1f;
    public float scaleChangeFrequency = 1;

    /// <summary>Scroll speed of the water texture, in texture widths per second.</summary>
    public float speed;

    /// <summary>Scroll distance after which the water texture repeats, in texture widths.</summary>
    public float period = 1;

    Renderer waterRenderer = null!;
    Vector3 originalScale;
    float offset;
    float time;

    protected override void OnStarted()
    {
        waterRenderer = this.Require<Renderer>();
        originalScale = Transform.LocalScale;
    }

    protected override void OnUpdate()
    {
        offset = (offset + speed * Time.Delta).Wrapped(period);
        waterRenderer.Properties.Set(Surface.DecalOffset, new Vector2(offset, 0));
        time = (time + scaleChangeFrequency * Time.Delta).Wrapped(2);
        // Oscillates between -1 and 1.
        float pulse = 2 * Easing.Quadratic.InOut(time.PingPong(1)) - 1;
        Transform.LocalScale = originalScale with { Y = originalScale.Y * (1 + scaleChangeMultiplier * pulse) };
    }
}
