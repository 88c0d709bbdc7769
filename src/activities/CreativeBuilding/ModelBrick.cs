namespace Mobbi.CreativeBuilding;

/// <summary>
/// Lets a brick answer to fingers, whatever the game makes of the touch: loose ones wobble, those of a finished model let all of it cheer.
/// </summary>
public sealed class ModelBrick : Component, IPointerDown, IPointerClick
{
    /// <summary>How it rights itself: so much faster each second for each degree, and how much of that it loses.</summary>
    const float Righting = 60, Calming = 11, Upright = .5f;

    /// <summary>What lies on others slides off them, away from the middle: faster by so much each second.</summary>
    const float Sliding = 9, LiesOnOthers = .3f, SlidesFor = 4;

    Body? body;
    float freeFor;

    public SceneObject Look { get; set; } = null!;

    public Trophy? trophy;

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        if (trophy!.IsFinished) return;
        Look.Act("Wobble");
        Sound.Play("brick_tap", Transform);
    }

    protected override void OnStarted() => body = this.Get<Body>();

    // It is no tumbler toy, but whatever lies on its head is hard to recognise.
    protected override void OnPhysicsStep()
    {
        if (body is not { IsFree: true })
        {
            freeFor = 0;
            return;
        }
        if (body.IsAsleep) return;
        freeFor += Time.PhysicsStep;
        float lean = GeometryClasses.SignedAngle(Transform.Angles.Z), spin = body.Spin.Z;
        if (MathF.Abs(lean) > Upright) body.Spin = new(0, 0, spin - (lean * Righting + spin * Calming) * Time.PhysicsStep);
        if (freeFor > SlidesFor || Transform.Position.Y < LiesOnOthers || MathF.Abs(body.Velocity.Y) > 1) return;
        float side = Transform.Position.X - trophy!.Transform.Position.X;
        body.Velocity += new Vector3((side < 0 ? -Sliding : Sliding) * Time.PhysicsStep, 0, 0);
    }

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        if (!finger.IsDragging) trophy!.Cheer(Transform.Position);
    }
}
