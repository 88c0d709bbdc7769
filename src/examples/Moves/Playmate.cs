namespace Toybox.Examples;

/// <summary>
/// Follows a finger with its eyes, walks to where the ground is touched, and waves when it gets there. Touched itself, it laughs.
/// </summary>
sealed class Playmate : Component, IPointerClick
{
    const float Turning = .2f;

    // Between the viewer and the toy, so that it looks out of the picture.
    const float FingerDepth = 12;

    Animator animator = null!;
    ProceduralAnimation actor = null!;
    Coroutine? walk;

    public void WalkTo(Vector3 place) => Restart(ref walk, Walk(place with { Y = 0 }));

    void IPointerClick.OnPointerClick(PointerEvent finger) => animator.SetTrigger("Laugh");

    protected override void OnStarted()
    {
        animator = this.Require<Animator>();
        actor = this.Require<ProceduralAnimation>();
    }

    protected override void OnUpdate() => actor.LookPoint = Pointers.Fingers is [var finger, ..]
        ? Camera.Of(this).FromScreen(new(finger.Position, FingerDepth)) : null;

    IEnumerator<Wait> Walk(Vector3 goal)
    {
        var from = Transform.Position;
        yield return Wait.For(TurnTo(goal - from));
        animator.SetFloat("WalkSpeed", 1);
        yield return Over(Vector3.Distance(from, goal) / Grid.WalkPace, share => Transform.Position = Vector3.Lerp(from, goal, share));
        animator.SetFloat("WalkSpeed", 0);
        yield return Wait.For(TurnTo(-Vector3.UnitZ));
        animator.SetTrigger("Wave");
    }

    IEnumerator<Wait> TurnTo(Vector3 way)
    {
        Quaternion from = Transform.Rotation, to = Angle.Euler(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
        yield return Over(Turning, share => Transform.Rotation = Quaternion.Slerp(from, to, share));
    }
}
