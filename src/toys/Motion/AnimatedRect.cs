namespace Toybox.Toys.Motion;

/// <summary>UI rectangle that follows the movement, rotation and scale of an animator's joint. Offsets are in canvas units.</summary>
public sealed class AnimatedRect : Component
{
    public Animator animator = null!;
    public Joint joint;

    UiRect rect = null!;
    Vector2 restPosition;

    protected override void OnCreated()
    {
        rect = this.Require<UiRect>();
        restPosition = rect.AnchoredPosition;
    }

    protected override void OnLateUpdate()
    {
        var pose = animator.Pose;
        rect.AnchoredPosition = restPosition + pose.GetOffset(joint).AsVector2();
        Transform.LocalRotation = pose.GetRotation(joint);
        Transform.LocalScale = pose.GetScale(joint);
    }
}
