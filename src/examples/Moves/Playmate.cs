namespace Toybox.Examples;

/// <summary>
/// Follows a finger with its eyes, walks to where the ground is touched, and waves when it gets there. Touched itself, it laughs.
/// </summary>
sealed class Playmate : Component, IPointerClick
{
    const float Near = .1f, Turning = .12f;

    // Between the viewer and the toy, so that it looks out of the picture.
    const float FingerDepth = 12;

    Vector3 goal;
    float turnSpeed;
    bool isOnItsWay;

    public void WalkTo(Vector3 place) => (goal, isOnItsWay) = (place with { Y = 0 }, true);

    void IPointerClick.OnPointerClick(PointerEvent finger) => this.Get<Animator>()!.SetTrigger("Laugh");

    protected override void OnUpdate()
    {
        var animator = this.Get<Animator>()!;
        this.Get<Actor>()!.LooksAt = Pointers.Fingers.Count > 0 && Camera.Main is { } eye
            ? eye.FromScreen(new(Pointers.Fingers[0].Position, FingerDepth))
            : null;
        if (!isOnItsWay)
        {
            Face(-Vector3.UnitZ);
            return;
        }
        var way = goal - Transform.Position;
        if (way.Length() > Near)
        {
            Face(way);
            Transform.Position += Vector3.Normalize(way) * MathF.Min(Grid.WalkPace * Time.Delta, way.Length());
            animator.SetFloat("WalkSpeed", 1);
            return;
        }
        isOnItsWay = false;
        animator.SetFloat("WalkSpeed", 0);
        animator.SetTrigger("Wave");
    }

    void Face(Vector3 way)
    {
        float yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        Transform.LocalAngles = new(0, Smooth.DampAngle(Transform.LocalAngles.Y, yaw, ref turnSpeed, Turning), 0);
    }
}
