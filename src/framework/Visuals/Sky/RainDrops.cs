namespace Mobbi;

/// <summary>Raindrop or snowflake that falls from a cloud and fades out.</summary>
public class RainDrops : Component
{
    // Decrease of the raindrop's scale per second.
    const float ShrinkSpeed = .5f;

    // Speed of the fade-out. Greater than 1, so that the raindrop is invisible before the end of the animation.
    const float FadeOutSpeed = 1.25f;

    // Range of the fall speed, in units per second.
    static readonly FloatRange fallSpeeds = (1, 1.5f);

    // Range of the delay before the raindrop fades out, in seconds.
    static readonly FloatRange fadeDelays = (.2f, .4f);

    /// <summary>Whether the raindrop is shrinking. Set to true when it starts to fade out.</summary>
    public bool scale;

    /// <summary>Duration of the fade-out, in seconds.</summary>
    public float fadeTime = 1;

    /// <summary>Y coordinate in world space at which the raindrop is removed.</summary>
    public float destoryDropPoint = -2;

    Renderer dropSprite = null!;
    float fallSpeed;

    /// <summary>Raised when the raindrop has reached <see cref="destoryDropPoint"/>.</summary>
    public event Action<RainDrops>? Completed;

    protected override void OnCreated() => dropSprite = this.Require<Renderer>();

    protected override void OnEnabled()
    {
        fallSpeed = fallSpeeds.PickRandom();
        After(fadeDelays.PickRandom(), FadeOut);
    }

    protected override void OnUpdate()
    {
        Transform.LocalPosition -= new Vector3(0, fallSpeed * Time.Delta, 0);
        if (scale) Shrink();
        if (Transform.Position.Y < destoryDropPoint) EndFall();
    }

    /// <summary>Fades out and shrinks the raindrop immediately, without a delay, despite its name.</summary>
    public void FadeDelay() => FadeOut();

    void FadeOut()
    {
        scale = true;
        Over(fadeTime, progress => SetAlpha(1 - FadeOutSpeed * progress));
    }

    void Shrink() => Transform.LocalScale = Vector3.Max(Transform.LocalScale - new Vector3(ShrinkSpeed * Time.Delta), Vector3.Zero);

    void EndFall()
    {
        StopCoroutines();
        Completed?.Invoke(this);
    }

    public void SetColor(RgbaColour color)
    {
        dropSprite.Properties.Set(Surface.Colour, color);
        SetAlpha(1);
    }

    public void SetAlpha(float alpha) => dropSprite.Properties.Set(Surface.Alpha, MathF.Max(alpha, 0));
}
