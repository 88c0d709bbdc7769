namespace Mobbi.FamilyCamping;

/// <summary>
/// Exhaust puff that grows, drifts away and fades out. The player can pop it. Activate the object to emit the puff; it deactivates itself
/// at the end.
/// </summary>
public sealed class VanFart : Component, IPointerDown
{
    /// <summary>Total drift of the puff over its lifetime, in units.</summary>
    static readonly Vector3 drift = new(0, 3, -3);

    public SpriteRenderer bubbleDisplay = null!;
    public Collider tapCollider = null!;
    public ParticleSystem popParticle = null!;
    public EmissionType emissionType = EmissionType.Fart;

    /// <summary>Maximum random horizontal offset of the start position, in units.</summary>
    public float emissionRange = .5f;

    public FloatRange alphaRange = (.4f, .6f);

    /// <summary>Range for the random time that the puff takes to grow, in seconds.</summary>
    public FloatRange scaleDurationRange = (.1f, .9f);

    /// <summary>Range for the random final scale of the puff.</summary>
    public FloatRange scaleTargetRange = (.1f, .9f);

    /// <summary>Range for the random delay before the puff starts to fade out, in seconds.</summary>
    public FloatRange floatDurationRange = (1, 5);

    public float fadeDuration = .5f;

    Vector3 startPosition;
    float age;
    float lifetime;
    float fullScale;
    float growingTime;
    // Age at which the puff has faded out and is deactivated, in seconds.
    float deactivationAge;

    public enum EmissionType { Bubble, Dust, Fart }

    /// <summary>Whether the puff is still visible: neither faded out nor popped.</summary>
    bool IsFloating => bubbleDisplay.IsEnabled;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        Sound.Play("sfx_bubble_pop", Transform.Parent);
        Die();
    }

    protected override void OnEnabled()
    {
        Randomise();
        bubbleDisplay.IsEnabled = true;
        tapCollider.IsEnabled = true;
        popParticle.Object.IsActive = false;
        age = 0;
    }

    protected override void OnUpdate()
    {
        age += Time.Delta;
        if (IsFloating) Float();
        else if (age >= deactivationAge) Object.IsActive = false;
    }

    /// <summary>Randomises the puff's start position, rotation, opacity, size and lifetime.</summary>
    void Randomise()
    {
        startPosition = new(GameRandom.Range(-emissionRange, emissionRange), 0, 0);
        Transform.SetLocalTransform(startPosition, Angle.Euler(0, 0, GameRandom.Range(-45, 45)), Vector3.Zero);
        bubbleDisplay.Colour = bubbleDisplay.Colour.WithAlpha(alphaRange.Lerp(GameRandom.NextValue));
        lifetime = floatDurationRange.Lerp(GameRandom.NextValue);
        fullScale = scaleTargetRange.Lerp(GameRandom.NextValue);
        growingTime = scaleDurationRange.Lerp(GameRandom.NextValue);
    }

    void Float()
    {
        Transform.LocalScale = new(fullScale * MathF.Min(age / growingTime, 1));
        Transform.LocalPosition = startPosition + drift * Easing.Quadratic.Out(MathF.Min(age / lifetime, 1));
        if (age >= lifetime + fadeDuration) Die();
        else if (age > lifetime) Fade((age - lifetime) / fadeDuration);
    }

    // Multiplies the opacity of the previous frame, so that the puff vanishes faster and faster.
    void Fade(float progress)
    {
        // Opacity at which the puff pops.
        const float PopAlpha = .25f;
        var colour = bubbleDisplay.Colour;
        colour = colour.WithAlpha(colour.Alpha * (1 - progress));
        bubbleDisplay.Colour = colour;
        if (colour.Alpha < PopAlpha) popParticle.Object.IsActive = true;
    }

    void Die()
    {
        bubbleDisplay.IsEnabled = false;
        tapCollider.IsEnabled = false;
        bool pops = emissionType == EmissionType.Bubble;
        if (pops) popParticle.Object.IsActive = true;
        deactivationAge = age + (pops ? popParticle.Duration : 0);
    }
}
