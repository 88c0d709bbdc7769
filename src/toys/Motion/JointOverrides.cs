namespace Toybox.Toys.Motion;

/// <summary>
/// Lets activity code rotate a joint that is also animated. The code rotates a handle above the joint, and the animation continues below
/// it.
/// </summary>
public static class JointOverrides
{
    /// <summary>
    /// Inserts a handle above a joint, at the same position and with the toy's rotation, and returns it. Later calls return the same
    /// handle.
    /// </summary>
    public static Transform OverrideJoint(this SceneObject toy, Joint joint)
    {
        var body = toy.Require<RiggedModelRenderer>();
        var part = body[joint]!;
        string name = $"{joint} handle";
        var parent = part.Parent!;
        if (parent.Parent is { } existing && existing.Name == name) return existing;
        var handle = new SceneObject(name, parent).Transform;
        handle.LocalPosition = body.RiggedModel.Find(joint).Pivot;
        handle.Rotation = toy.Transform.Rotation;
        // The joint keeps its coordinates relative to its old parent.
        var end = new SceneObject($"{name}'s end", handle).Transform;
        end.SetPose(parent.Position, parent.Rotation);
        part.SetParent(end, keepWorld: false);
        return handle;
    }
}
