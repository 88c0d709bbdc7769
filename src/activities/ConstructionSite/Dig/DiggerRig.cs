namespace Mobbi.ConstructionSite;

/// <summary>Joints of the digger. This component is on the digger's rotating body.</summary>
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
            Transform.LocalEulerAngles = new(0, value.Yaw, 0);
            armPivot.LocalEulerAngles = new(value.Pivot, 0, 0);
            arm1.LocalEulerAngles = new(value.Arm1, 0, 0);
            arm2.LocalEulerAngles = new(value.Arm2, 0, 0);
            claw.LocalEulerAngles = new(value.Claw, 0, 0);
        }
    }

    /// <summary>Coroutine that moves the digger through a sequence of poses with easing.</summary>
    public IEnumerator<Wait> MoveThroughPoses(params (DiggerPose To, float Seconds)[] steps)
    {
        foreach (var (to, seconds) in steps)
        {
            var from = Pose;
            yield return Over(seconds, progress => Pose = from.Lerp(to, Ease.InOutSine.Evaluate(progress)));
            Pose = to;
        }
    }
}
