namespace Toybox.Toys.Motion;

/// <summary>Lets play code turn a joint that animations move too: it turns the handle, and they go on below it.</summary>
public static class JointOverrides
{
    /// <summary>Hangs above a joint, at the same place, and faces where the toy does.</summary>
    public static Transform OverrideJoint(this SceneObject toy, Joint joint)
    {
        var body = toy.Require<RiggedModelRenderer>();
        var part = body[joint]!;
        string name = $"{joint} handle";
        if (part.Parent!.Parent is { } known && known.Name == name) return known;
        var parent = part.Parent;
        var handle = new SceneObject(name, parent).Transform;
        handle.LocalPosition = body.RiggedModel.Find(joint).Pivot;
        handle.Rotation = toy.Transform.Rotation;
        // The joint still counts from where it hung before.
        var end = new SceneObject($"{name}'s end", handle).Transform;
        end.SetPose(parent.Position, parent.Rotation);
        part.SetParent(end, keepWorld: false);
        return handle;
    }
}
