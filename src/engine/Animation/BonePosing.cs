namespace Toybox;

/// <summary>Extension methods that apply a <see cref="Pose"/> to the bones of a model.</summary>
public static class BonePosing
{
    /// <summary>Returns the local transform of a bone in a pose: its position, rotation and scale relative to its parent.</summary>
    public static LocalTransform GetLocalTransform(this RiggedModel model, in Bone bone, Pose pose)
    {
        var joint = bone.Joint;
        var position = joint == Joint.Hips ? GetHipPosition(model, bone, pose) : bone.Pivot + pose.GetOffset(joint) * model.UnitSize;
        var rotation = Quaternion.Concatenate(bone.RestRotation, pose.GetRotation(joint));
        var scale = pose.GetScale(joint);
        if (joint.IsWheel()) rotation *= GetWheelRoll(bone, pose);
        if (joint == Joint.Skirt) scale *= Vector3.Lerp(Vector3.One, model.SittingSkirtScale, pose.SittingAmount);
        return new(position, rotation, scale);
    }

    // Returns the position of the hips in a pose. The offset in the pose is relative to the height of the hips, so that a clip fits both
    // children and adults.
    static Vector3 GetHipPosition(RiggedModel model, in Bone hips, Pose pose)
    {
        float standingHeight = hips.Pivot.Y;
        float sittingHeight = model.SeatHeight * model.UnitSize;
        var offset = pose.GetOffset(Joint.Hips) * standingHeight;
        offset.Y += (sittingHeight - standingHeight) * pose.SittingAmount;
        return hips.Pivot + offset;
    }

    static Quaternion GetWheelRoll(in Bone wheel, Pose pose)
    {
        // The axle of a wheel is as high above the ground as the wheel's radius.
        float radius = wheel.Pivot.Y;
        return Quaternion.CreateFromAxisAngle(Vector3.UnitX, pose.RolledDistance / radius);
    }
}
