namespace Mobbi.ConstructionSite;

/// <summary>Joints of the digger. The component is on the digger's rotating body.</summary>
public sealed class DiggerRig : Component
{
    public Transform armPivot = null!;
    public Transform arm1 = null!;
    public Transform arm2 = null!;
    public Transform claw = null!;

    public DiggerPose Pose
    {
        get;
        set
        {
            field = value;
            Transform.LocalAngles = new(0, value.Yaw, 0);
            armPivot.LocalAngles = new(value.Pivot, 0, 0);
            arm1.LocalAngles = new(value.Arm1, 0, 0);
            arm2.LocalAngles = new(value.Arm2, 0, 0);
            claw.LocalAngles = new(value.Claw, 0, 0);
        }
    }

    /// <summary>Coroutine that moves the digger through a sequence of poses, with easing.</summary>
    public IEnumerator<Wait> Move(params (DiggerPose To, float Seconds)[] steps)
    {
        foreach (var (to, seconds) in steps)
        {
            var from = Pose;
            yield return Over(seconds, progress => Pose = from.Lerp(to, Ease.InOutSine.Evaluate(progress)));
            Pose = to;
        }
    }
}
