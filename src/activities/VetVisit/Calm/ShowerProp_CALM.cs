using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Shower that calms a pet with water, while a brush scrubs it.</summary>
sealed class ShowerProp_CALM : VetProp_CALM
{
    const float ScrubSeconds = 3;

    /// <summary>Radius of the circles that the brush scrubs in, for a pet at scale 1, in units.</summary>
    const float ScrubRadius = .3f;

    /// <summary>Rotation of the brush while it is scrubbing, in degrees.</summary>
    const float ScrubAngle = 75;

    public AttachPoint showerAttachPoint = null!;
    public ParticleSystem water = null!;
    public ParticleSystem brushBubbles = null!;
    public Transform brush = null!;

    /// <summary>Position of the brush when the shower is not in use.</summary>
    public Transform brushRestingPoint = null!;

    public override IEnumerator<Wait> CalmPet(CALM_Tottle pet)
    {
        PlaySoundOnTransform(SFX.avet_shower_tap_on, Transform);
        SetShowerActive(true);
        try
        {
            yield return pet.JumpOnAp(showerAttachPoint);
            yield return Wait.For(ScrubPet(pet.Transform.Position.Add(y: 1.3f, z: -1.1f), ScrubRadius * pet.Transform.LocalScale.X));
        }
        finally { SetShowerActive(false); }
        PlaySoundOnTransform(SFX.avet_shower_tap_off, Transform);
    }

    public void SetShowerActive(bool active)
    {
        if (active) StartWater();
        else StopWater();
    }

    void StartWater()
    {
        water.Play();
        PlaySoundOnTransform(SFX.avet_bubble_spawn_loop, Transform);
        PlaySoundOnTransform(SFX.avet_shower_loop, Transform);
    }

    void StopWater()
    {
        water.Stop();
        Sound.Stop(SFX.avet_bubble_spawn_loop, Transform);
        Sound.Stop(SFX.avet_shower_loop, Transform);
    }

    public override void Rest()
    {
        base.Rest();
        SetShowerActive(false);
    }

    public override void ResetProp()
    {
        brush.Position = brushRestingPoint.Position;
        brush.LocalEulerAngles = default;
    }

    IEnumerator<Wait> ScrubPet(Vector3 centre, float radius)
    {
        const int Rounds = 3;
        const float ReachSeconds = .2f;
        const float ScrubHeightRatio = 1.6f;
        PlaySoundOnTransform(SFX.avet_cleaning_brush_loop, brush);
        brushBubbles.Play();
        try
        {
            // Start and end point of the brush's circular movement.
            var firstPoint = centre + new Vector3(radius, 0, 0);
            yield return Over(ReachSeconds, progress => MoveBrush(progress, firstPoint));
            yield return Over(ScrubSeconds, MoveInCircles);
            yield return Over(ReachSeconds, progress => MoveBrush(1 - progress, firstPoint));
        }
        finally
        {
            Sound.Stop(SFX.avet_cleaning_brush_loop, brush);
            brushBubbles.Stop();
        }

        void MoveInCircles(float progress)
        {
            var (sin, cos) = MathF.SinCos(progress * Rounds * MathF.Tau);
            brush.Position = centre + new Vector3(cos, ScrubHeightRatio * sin, 0) * radius;
        }
    }

    /// <summary>Moves the brush along the way from its resting point to a target.</summary>
    /// <param name="progress">From 0 (resting point) to 1 (target).</param>
    void MoveBrush(float progress, Vector3 target)
    {
        brush.Position = Blend.Lerp(brushRestingPoint.Position, target, progress);
        brush.LocalEulerAngles = new(0, 0, ScrubAngle * progress);
    }
}
