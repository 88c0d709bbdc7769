namespace Mobbi.SoundsOfSummer;

/// <summary>Makes a sea creature glow and shake while it sings its note.</summary>
public sealed class Highlight_UNDE : Component
{
    const float MinIntensity = .22f;
    const float MaxIntensity = 2.6f;
    const float GlowRange = 2.6f;

    public Glow glow = null!;
    public ParticleSystem particles = null!;

    /// <summary>Transform of the sea creature that shakes and swells.</summary>
    public Transform creatureObject = null!;
    public float fadeInDuration = .3f;
    public float fadeOutDuration = .7f;

    Vector3 restScale;
    Quaternion restRotation;
    Tweener? swelling;
    Tweener? trembling;
    Coroutine? glowing;

    /// <summary>Total duration of the glow and the shake, in seconds.</summary>
    public float Duration => fadeInDuration + fadeOutDuration;

    protected override void OnCreated()
    {
        restScale = creatureObject.LocalScale;
        restRotation = creatureObject.LocalRotation;
    }

    public void Highlight()
    {
        ResetHighlight();
        particles.Play();
        swelling = creatureObject.PunchScale(.1f * Transform.LocalScale, Duration, vibrato: 1, elasticity: .5f);
        trembling = creatureObject.ShakeRotation(new(10), Duration, vibrato: 10, randomness: 5);
        glowing = RunCoroutine(AnimateGlow());
    }

    IEnumerator<Wait> AnimateGlow()
    {
        yield return Over(fadeInDuration, SetGlow);
        yield return Over(fadeOutDuration, progress => SetGlow(1 - progress));
    }

    /// <summary>Sets the intensity of the sea creature's glow.</summary>
    /// <param name="amount">Intensity from 0 to 1.</param>
    void SetGlow(float amount)
    {
        glow.Intensity = Blend.Lerp(MinIntensity, MaxIntensity, amount);
        // Without a range, the faint glow of a silent creature does not light the others.
        glow.Range = amount > 0 ? GlowRange : 0;
    }

    public void ResetHighlight()
    {
        glowing?.Stop();
        particles.Stop();
        SetGlow(0);
        // Interrupted tweens leave the creature with a wrong size and rotation.
        swelling?.Kill();
        trembling?.Kill();
        creatureObject.LocalScale = restScale;
        creatureObject.LocalRotation = restRotation;
    }
}
