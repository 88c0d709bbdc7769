namespace Mobbi.FamilyCamping;

/// <summary>One puff from the van's exhaust: it grows, floats away and fades, unless a finger pops it first.</summary>
public sealed class VanFart : Component, IPointerDown
{
    static readonly Vector3 drift = new(0, 3, -3);

    public SpriteRenderer bubbleDisplay = null!;
    public Collider tapCollider = null!;
    public ParticleSystem popParticle = null!;
    public EmissionType emissionType = EmissionType.Fart;

    /// <summary>How far to the side it may begin.</summary>
    public float emissionRange = .5f;

    public Between alphaRange = (.4f, .6f), scaleDurationRange = (.1f, .9f), scaleTargetRange = (.1f, .9f), floatDurationRange = (1, 5);
    public float fadeDuration = .5f;

    public enum EmissionType { Bubble, Dust, Fart }

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        Sound.Play("sfx_bubble_pop", Transform.Parent);
        Die();
    }

    protected override void OnStarted()
    {
        Vector3 start = new(Chance.Between(-emissionRange, emissionRange), 0, 0);
        Transform.SetLocal(start, Angle.Turn(0, 0, Chance.Between(-45, 45)), Vector3.Zero);
        bubbleDisplay.Colour = bubbleDisplay.Colour.Faded(alphaRange.At(Chance.Share));
        float life = floatDurationRange.At(Chance.Share), size = scaleTargetRange.At(Chance.Share);
        Run(Utils.DoActionForDuration(scaleDurationRange.At(Chance.Share), share => Transform.LocalScale = new(size * share)));
        Run(Utils.DoActionForDuration(life, share => Transform.LocalPosition = start + drift * Easing.Quadratic.Out(share)));
        Run(Utils.DoAfter(life, () => Run(Utils.DoActionForDuration(fadeDuration, Fade, Die))));
    }

    protected override void OnDisabled() => Object.Destroy();

    void Fade(float share)
    {
        bubbleDisplay.Colour = bubbleDisplay.Colour.Faded(bubbleDisplay.Colour.Alpha * (1 - share));
        if (bubbleDisplay.Colour.Alpha < .25f) popParticle.Object.IsActive = true;
    }

    void Die()
    {
        tapCollider.IsEnabled = bubbleDisplay.IsEnabled = false;
        StopRoutines();
        bool pops = emissionType == EmissionType.Bubble;
        if (pops) popParticle.Object.IsActive = true;
        Run(Utils.DoAfter(pops ? popParticle.Duration : 0, Object.Destroy));
    }
}
