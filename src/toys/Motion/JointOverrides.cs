namespace Toybox.Toys.Motion;

/// <summary>
/// Extension method for rotating an animated joint from code. A handle is inserted as a parent of the joint: code rotates the handle, while
/// the animation rotates the joint itself.
/// </summary>
public static class JointOverrides
{
    /// <summary>
    /// Returns the handle of a joint: a parent transform that code can rotate. Inserts it on the first call, at the position of the joint
    /// and with the rotation of the toy.
    /// </summary>
    public static Transform GetOrAddJointHandle(this SceneObject toy, Joint joint)
    {
        var body = toy.Require<RiggedModelRenderer>();
        var part = body[joint]!;
        string name = $"{joint} handle";
        var parent = part.Parent!;
        if (parent.Parent is { } existing && existing.Name == name) return existing;
        var handle = new SceneObject(name, parent).Transform;
        handle.LocalPosition = body.RiggedModel.FindBone(joint).Pivot;
        handle.Rotation = toy.Transform.Rotation;
        // The joint keeps its coordinates relative to its old parent.
        var end = new SceneObject($"{name}'s end", handle).Transform;
        end.SetPose(parent.Position, parent.Rotation);
        part.SetParent(end, keepWorld: false);
        return handle;
    }
}
