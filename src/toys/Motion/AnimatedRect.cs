namespace Toybox.Toys.Motion;

/// <summary>Lets a rectangle be a joint of an animator: it moves, turns and grows as that does, in units of the canvas.</summary>
public sealed class AnimatedRect : Component
{
    public Animator animator = null!;
    public Joint joint;

    UiRect rect = null!;
    Vector2 rest;

    protected override void OnCreated()
    {
        rect = this.Require<UiRect>();
        rest = rect.AnchoredPosition;
    }

    protected override void OnLateUpdate()
    {
        var pose = animator.Pose;
        rect.AnchoredPosition = rest + pose.MoveOf(joint).AsVector2();
        Transform.LocalRotation = pose.TurnOf(joint);
        Transform.LocalScale = pose.SizeOf(joint);
    }
}
