namespace Toybox.Toys.Motion;

/// <summary>Moves, rotates and scales a UI rectangle together with a joint of an animator. Offsets are in canvas units.</summary>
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
