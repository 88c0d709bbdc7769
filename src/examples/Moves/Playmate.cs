namespace Toybox.Examples;

/// <summary>
/// Figure that looks at the player's finger, walks to tapped positions on the ground, and waves on arrival. Laughs when tapped.
/// </summary>
sealed class Playmate : Component, IPointerClick
{
    const float TurnDuration = .2f;

    // Distance from the camera to the figure's look-at point under the finger, in units. The point is in front of the figure.
    const float FingerDepth = 12;

    Animator animator = null!;
    ProceduralAnimation gaze = null!;
    Coroutine? walk;

    public void WalkTo(Vector3 position) => Restart(ref walk, Walk(position with { Y = 0 }));

    void IPointerClick.OnPointerClick(PointerEvent pointer) => animator.SetTrigger("Laugh");

    protected override void OnStarted()
    {
        animator = this.Require<Animator>();
        gaze = this.Require<ProceduralAnimation>();
    }

    protected override void OnUpdate() => gaze.LookPoint = Pointers.Fingers is [var pointer, ..]
        ? Camera.GetCameraOf(this).FromScreen(new(pointer.Position, FingerDepth)) : null;

    IEnumerator<Wait> Walk(Vector3 target)
    {
        var from = Transform.Position;
        yield return Wait.For(TurnTo(target - from));
        animator.SetFloat("WalkSpeed", 1);
        yield return Over(Vector3.Distance(from, target) / Grid.WalkSpeed,
            progress => Transform.Position = Vector3.Lerp(from, target, progress));
        animator.SetFloat("WalkSpeed", 0);
        yield return Wait.For(TurnTo(-Vector3.UnitZ));
        animator.SetTrigger("Wave");
    }

    IEnumerator<Wait> TurnTo(Vector3 direction)
    {
        Quaternion from = Transform.Rotation;
        Quaternion to = Angle.Euler(0, float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z)), 0);
        yield return Over(TurnDuration, progress => Transform.Rotation = Quaternion.Slerp(from, to, progress));
    }
}
