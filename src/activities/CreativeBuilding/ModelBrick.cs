namespace Mobbi.CreativeBuilding;

/// <summary>Lets a brick answer to fingers, whatever the game makes of the touch: loose ones wobble, those of a finished model let all of it cheer.</summary>
public sealed class ModelBrick : Component, IPointerDown, IPointerClick
{
    /// <summary>How it rights itself: so much faster each second for each degree, and how much of that it loses.</summary>
    const float Righting = 60, Calming = 11;

    /// <summary>What lies on others slides off them, away from the middle: faster by so much each second.</summary>
    const float Sliding = 9, LiesOnOthers = .3f;

    Body? body;

    public SceneObject Look { get; set; } = null!;

    public Trophy? trophy;

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        if (trophy!.IsFinished) return;
        Look.Act("Wobble");
        Sound.Play("brick_tap", Transform);
    }

    protected override void OnStarted() => body = this.Get<Body>();

    /// <summary>It is no tumbler toy, but whatever lies on its head is hard to recognise.</summary>
    protected override void OnPhysicsStep()
    {
        if (body is not { IsFree: true, IsAsleep: false }) return;
        float lean = GeometryClasses.SignedAngle(Transform.Angles.Z), spin = body.Spin.Z;
        body.Spin = new(0, 0, spin - (lean * Righting + spin * Calming) * Time.PhysicsStep);
        if (Transform.Position.Y < LiesOnOthers || MathF.Abs(body.Velocity.Y) > 1) return;
        float side = Transform.Position.X - trophy!.Transform.Position.X;
        body.Velocity += new Vector3((side < 0 ? -Sliding : Sliding) * Time.PhysicsStep, 0, 0);
    }

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        if (!finger.IsDragging) trophy!.Cheer(Transform.Position);
    }
}
