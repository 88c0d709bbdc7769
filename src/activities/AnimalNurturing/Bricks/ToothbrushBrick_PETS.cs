namespace Mobbi.AnimalNurturing;

/// <summary>A brush flies to the pet's mouth and scrubs in circles.</summary>
public sealed class ToothbrushBrick_PETS : BathroomBrick_PETS
{
    const float duration = 1;
    const float circleRadius = .28f;
    const int circleCount = 3;

    /// <summary>Switched off, and copied each time.</summary>
    public SceneObject toothBrush = null!;

    /// <summary>Foam at the mouth.</summary>
    public ParticleSystem bubbles = null!;

    protected override void Use()
    {
        Sound.PlayIfIdle(SFX.pets_bathroom_brick_toothbrush);
        House.petAnimator.KillTweens();
        // It has to see its wish to be pleased.
        GrantWish();
        House.thoughts.DisableThinking();
        Begin(Brush());
    }

    IEnumerator<Wait> Brush()
    {
        var brush = toothBrush.Copy(Transform.Parent, Transform.Position + new Vector3(0, 1, -.5f), isActive: true);
        try
        {
            var from = brush.Transform.Position;
            var angles = brush.Transform.Angles;
            yield return Over(.3f,
                progress => brush.Transform.Position = Curves.Throw(from, House.pet.MouthPosition + PointOnCircle(0), 1, progress));
            bubbles.Transform.Position = House.pet.MouthPosition;
            bubbles.Play();
            Sound.PlayIfIdle(SFX.pets_bathroom_brushing_teeth_loop);
            yield return Over(duration * circleCount, progress =>
            {
                brush.Transform.Position = House.pet.MouthPosition + PointOnCircle(progress * circleCount);
                brush.Transform.Angles = angles + new Vector3(0, 0, 12 * MathF.Sin(progress * circleCount * MathF.Tau));
            });
        }
        finally
        {
            brush.Destroy();
            bubbles.Stop();
            Sound.Stop(SFX.pets_bathroom_brushing_teeth_loop);
        }
    }

    static Vector3 PointOnCircle(float circles) => new(Angle.Direction(circles * 360) * circleRadius, 0);
}
