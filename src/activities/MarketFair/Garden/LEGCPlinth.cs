namespace Mobbi.MarketFair;

/// <summary>A raised bed with room for one vegetable. It feels the rain.</summary>
public sealed class LEGCPlinth : AbstractTappable, IParticleHit
{
    const float SplashTime = 1.35f;

    /// <summary>Where a seed lands, and where somebody stands to pick what has become of it.⧉2</summary>
    public Transform plinthCenter = null!;
    public Transform harvestPosition = null!;

    /// <summary>Follows the rain from one of these x to the other.</summary>
    public ParticleSystem splash = null!;

    /// <inheritdoc cref="splash"/>
    public Vector2 plinthBounds;

    /// <summary>What wets it.</summary>
    public List<SceneObject> wetParticles = [];

    public ParticleSystem dustEffect = null!;
    public ParticleSystem sparkleEffect = null!;

    public VFXHelper growEffect = null!;

    double splashedUntil;

    /// <summary>It rains on the vegetable here, if there is one.</summary>
    public event Action<LEGCGrowable?>? OnWet;

    public LEGCGrowable? Growable { get; set; }

    public void PlayDust() => dustEffect.Play();

    public void PlayGrow() => growEffect.Play();

    /// <summary>They invite the child to care for what is planted here.</summary>
    public void PlaySparkles(bool play = true)
    {
        if (play) sparkleEffect.Play();
        else sparkleEffect.Stop();
    }

    public void OnParticleHit(ParticleSystem from)
    {
        if (!wetParticles.Contains(from.Object)) return;
        if (Time.Now >= splashedUntil)
        {
            splashedUntil = Time.Now + SplashTime;
            var target = splash.Transform;
            float x = from.Transform.Position.X;
            if (x > plinthBounds.X && x < plinthBounds.Y) target.Position = target.Position with { X = x };
            splash.Play();
        }
        OnWet?.Invoke(Growable);
    }

    protected override void HandleTap() => Object.Animate("Wobble");
}
