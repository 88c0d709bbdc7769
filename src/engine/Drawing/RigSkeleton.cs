namespace Toybox;

/// <summary>Skeleton of a rigged model. Its joints are scene objects, which animators and game code can move.</summary>
sealed class RigSkeleton
{
    readonly Transform?[] joints = new Transform?[Pose.JointCount];

    /// <summary>Returns the transform of a joint, or null if the model does not have the joint.</summary>
    public Transform? this[Joint joint] => joints[(int)joint];

    /// <summary>Version number, which increases whenever a joint moves.</summary>
    public int Version
    {
        get
        {
            int version = 0;
            foreach (var joint in joints) version += joint?.Version ?? 0;
            return version;
        }
    }

    /// <summary>Creates the joints as a hierarchy of scene objects below the given transform.</summary>
    public void Create(RiggedModel model, Transform root)
    {
        foreach (ref readonly var bone in model.Bones)
        {
            var parent = bone.Joint == Joint.Root ? root : joints[(int)bone.Parent]!;
            joints[(int)bone.Joint] = new SceneObject(bone.Joint.ToString(), parent).Transform;
        }
    }

    /// <summary>Moves all joints into a pose.</summary>
    public void ApplyPose(RiggedModel model, Pose pose)
    {
        foreach (ref readonly var bone in model.Bones)
        {
            var (position, rotation, scale) = model.GetLocalTransform(bone, pose);
            joints[(int)bone.Joint]!.SetLocalTransform(position, rotation, scale);
        }
    }

    /// <summary>Computes the world matrices of all parts, indexed by joint.</summary>
    public void ComputeMatrices(RiggedModel model, Span<Matrix4x4> matrices)
    {
        foreach (ref readonly var bone in model.Bones)
            matrices[(int)bone.Joint] = Matrix4x4.CreateScale(bone.Scale * model.UnitSize) * joints[(int)bone.Joint]!.LocalToWorld;
    }
}
