using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Warm water, and a brush that goes round the pet by itself.</summary>
sealed class ShowerProp_CALM : VetProp_CALM
{
    const float ScrubSeconds = 3;

    // How wide the brush goes round a pet of the usual size.
    const float Circle = .3f;

    public AttachPoint showerAttachPoint = null!;
    public ParticleSystem water = null!;
    public ParticleSystem brushBubbles = null!;
    public Transform brush = null!;
    public Transform brushRestingPoint = null!;

    public override IEnumerator<Wait> Calm(CALM_Tottle pet)
    {
        PlaySoundOnTransform(SFX.avet_shower_tap_on, Transform);
        SetShowerActive(true);
        try
        {
            yield return pet.JumpOnAp(showerAttachPoint);
            yield return Wait.For(Scrub(pet.Transform.Position.Add(y: 1.3f, z: -1.1f), Circle * pet.Transform.LocalScale.X));
        }
        finally { SetShowerActive(false); }
        PlaySoundOnTransform(SFX.avet_shower_tap_off, Transform);
    }

    public void SetShowerActive(bool active)
    {
        if (active)
        {
            water.Play();
            PlaySoundOnTransform(SFX.avet_bubble_spawn_loop, Transform);
            PlaySoundOnTransform(SFX.avet_shower_loop, Transform);
            return;
        }
        water.Stop();
        Sound.Stop(SFX.avet_bubble_spawn_loop, Transform);
        Sound.Stop(SFX.avet_shower_loop, Transform);
    }

    public override void Rest()
    {
        base.Rest();
        SetShowerActive(false);
    }

    public override void PutBack() => Move(0, default, 0);

    IEnumerator<Wait> Scrub(Vector3 centre, float circle)
    {
        PlaySoundOnTransform(SFX.avet_cleaning_brush_loop, brush);
        brushBubbles.Play();
        try
        {
            yield return Over(.2f, progress => Move(progress, centre + new Vector3(circle, 0, 0), 75));
            yield return Over(ScrubSeconds, progress =>
            {
                var (sin, cos) = MathF.SinCos(progress * 3 * MathF.Tau);
                brush.Position = centre + new Vector3(cos, 1.6f * sin, 0) * circle;
            });
            yield return Over(.2f, progress => Move(1 - progress, brush.Position, 75));
        }
        finally
        {
            Sound.Stop(SFX.avet_cleaning_brush_loop, brush);
            brushBubbles.Stop();
        }
    }

    // From where it hangs to where it works.
    void Move(float progress, Vector3 to, float tilt)
    {
        brush.Position = Blend.Lerp(brushRestingPoint.Position, to, progress);
        brush.LocalAngles = new(0, 0, tilt * progress);
    }
}
