namespace Mobbi.MarketFair;

/// <summary>Raised bed with a single vegetable. Detects rain that falls on it.</summary>
public sealed class LEGCPlinth : AbstractTappable, IParticleHit
{
    /// <summary>Minimum interval between rain splashes, in seconds.</summary>
    const float SplashTime = 1.35f;

    /// <summary>Landing position for seeds, at the centre of the soil.</summary>
    public Transform plinthCenter = null!;

    /// <summary>Position beside the bed where a gardener picks the vegetable.</summary>
    public Transform harvestPosition = null!;

    /// <summary>Particle system for the splash where rain hits the soil.</summary>
    public ParticleSystem splash = null!;

    /// <summary>Horizontal limits of the splash on the bed: minimum and maximum X coordinates.</summary>
    public Vector2 plinthBounds;

    /// <summary>Objects whose particles count as rain.</summary>
    public List<SceneObject> wetParticles = [];

    public ParticleSystem dustEffect = null!;
    public ParticleSystem sparkleEffect = null!;

    public VFXHelper growEffect = null!;

    /// <summary>Earliest game time for the next rain splash, in seconds.</summary>
    double splashedUntil;

    /// <summary>Raised when rain hits the bed. The argument is the vegetable in the bed, or null.</summary>
    public event Action<LEGCGrowable?>? OnWet;

    public LEGCGrowable? Growable { get; set; }

    public void PlayDust() => dustEffect.Play();

    public void PlayGrow() => growEffect.Play();

    /// <summary>Starts or stops the sparkles that prompt the player to give the seed rain, water or sun.</summary>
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
            float x = from.Transform.Position.X;
            if (x > plinthBounds.X && x < plinthBounds.Y) splash.Transform.Position = splash.Transform.Position with { X = x };
            splash.Play();
        }
        OnWet?.Invoke(Growable);
    }

    protected override void HandleTap() => Object.TriggerAnimation("Wobble");
}
