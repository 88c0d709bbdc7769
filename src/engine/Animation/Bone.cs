namespace Toybox;

/// <summary>
/// Bone of a <see cref="RiggedModel"/>: its joint and parent joint, its pivot and rest rotation relative to the parent, and the scale of
/// its own parts.
/// </summary>
public readonly record struct Bone(Joint Joint, Joint Parent, Vector3 Pivot, Quaternion RestRotation, Vector3 Scale)
{
    /// <summary>Returns the bone mirrored to the other side of the body.</summary>
    public Bone Mirrored() => this with
    {
        Joint = Joint.Mirrored(),
        Parent = Parent.Mirrored(),
        Pivot = Pivot with { X = -Pivot.X },
        RestRotation = RestRotation with { Y = -RestRotation.Y, Z = -RestRotation.Z },
    };
}
