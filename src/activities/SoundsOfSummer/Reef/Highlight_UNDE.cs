namespace Mobbi.SoundsOfSummer;

/// <summary>Lets a creature glow and wriggle for the length of its note.</summary>
public sealed class Highlight_UNDE : Component
{
    const float MinIntensity = .22f;
    const float MaxIntensity = 2.6f;
    const float GlowRange = 2.6f;

    public Glow glow = null!;
    public ParticleSystem particles = null!;
    public Transform creatureObject = null!;
    public float fadeInDuration = .3f;
    public float fadeOutDuration = .7f;

    Vector3 size;
    Quaternion restRotation;
    Tweener? swelling;
    Tweener? trembling;
    Coroutine? glowing;

    public float Duration => fadeInDuration + fadeOutDuration;

    public void Highlight()
    {
        ResetHighlight();
        particles.Play();
        swelling = creatureObject.PunchScale(.1f * Transform.LocalScale, Duration, vibrato: 1, elasticity: .5f);
        trembling = creatureObject.ShakeRotation(new(10), Duration, vibrato: 10, randomness: 5);
        glowing = Run(Glow());
    }

    public void ResetHighlight()
    {
        glowing?.Stop();
        particles.Stop();
        Shine(0);
        // What is cut short would stay as large and askew as it was.
        swelling?.Kill();
        trembling?.Kill();
        (creatureObject.LocalScale, creatureObject.LocalRotation) = (size, restRotation);
    }

    protected override void OnCreated() => (size, restRotation) = (creatureObject.LocalScale, creatureObject.LocalRotation);

    IEnumerator<Wait> Glow()
    {
        yield return Over(fadeInDuration, Shine);
        yield return Over(fadeOutDuration, progress => Shine(1 - progress));
    }

    void Shine(float amount)
    {
        glow.Intensity = Blend.Lerp(MinIntensity, MaxIntensity, amount);
        // It lights its neighbours too.
        glow.Range = amount > 0 ? GlowRange : 0;
    }
}
