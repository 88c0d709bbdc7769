namespace Mobbi;

/// <summary>A drop or a snowflake that falls out of a cloud and fades on its way.</summary>
public class RainDrops : Component
{
    // How much smaller it gets in a second.
    const float ShrinkSpeed = .5f;

    Renderer dropSprite = null!;
    float gravity;

    /// <summary>It has fallen out of the picture.</summary>
    public event Action<RainDrops>? Completed;

    /// <summary>Whether it shrinks as it falls. It does so from its first fading on.</summary>
    public bool scale;

    /// <summary>Seconds.</summary>
    public float fadeTime = 1;

    /// <summary>The height in the world where it ends.</summary>
    public float destoryDropPoint = -2;

    public void SetColor(Tint color)
    {
        dropSprite.Properties.Set(Surface.Colour, color);
        SetAlpha(1);
    }

    public void SetAlpha(float alpha) => dropSprite.Properties.Set(Surface.Alpha, MathF.Max(alpha, 0));

    public void FadeDelay()
    {
        scale = true;
        Over(fadeTime, progress => SetAlpha(1 - 1.25f * progress));
    }

    protected override void OnCreated() => dropSprite = this.Require<Renderer>();

    protected override void OnEnabled()
    {
        gravity = Chance.Range(1, 1.5f);
        After(Chance.Range(.2f, .4f), FadeDelay);
    }

    protected override void OnUpdate()
    {
        Transform.LocalPosition -= new Vector3(0, gravity * Time.Delta, 0);
        if (scale) Transform.LocalScale = Vector3.Max(Transform.LocalScale - new Vector3(ShrinkSpeed * Time.Delta), Vector3.Zero);
        if (Transform.Position.Y >= destoryDropPoint) return;
        StopCoroutines();
        Completed?.Invoke(this);
    }
}
