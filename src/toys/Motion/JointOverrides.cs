namespace Toybox.Toys.Motion;

/// <summary>
/// Extension methods for rotating an animated joint by code. The code rotates an additional parent of the joint, the handle, while the
/// animation rotates the joint itself.
/// </summary>
public static class JointOverrides
{
    /// <summary>
    /// Inserts a handle above a joint in the hierarchy, and returns it. The handle has the position of the joint and the rotation of the
    /// toy. Later calls return the same handle.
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
