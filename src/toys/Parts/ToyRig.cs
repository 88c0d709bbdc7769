namespace Toybox.Toys.Parts;

/// <summary>Creates rigged models for toys with moving parts, such as lids and doors. Lengths are in units.</summary>
public static class ToyRig
{
    /// <summary>Creates an empty rigged model with a body joint at the origin.</summary>
    public static RiggedModel Create()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        return model;
    }

    /// <summary>Creates a rigged model with a body that stands on the ground. Add moving parts with <see cref="AddMovingPart"/>.</summary>
    public static RiggedModel Create(Action<MeshBuilder> drawBody)
    {
        var model = Create();
        model.AddPart(Joint.Body, Model.Create(drawBody));
        return model;
    }

    /// <summary>Adds a moving part with its own joint to a rigged model, such as a lid or a door.</summary>
    /// <param name="pivot">Position of the joint relative to its parent, which is also the origin for drawing the part.</param>
    /// <param name="angles">Rest rotation of the part, as Euler angles in degrees.</param>
    public static void AddMovingPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body, Vector3 angles = default)
    {
        model.AddBone(joint, parent, pivot, angles);
        model.AddPart(joint, Model.Create(draw));
    }
}
