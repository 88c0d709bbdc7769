namespace Toybox.Toys.Parts;

/// <summary>Creates rigged models of toys with moving parts, such as lids and doors. Lengths are in units.</summary>
public static class ToyRig
{
    /// <summary>Creates a model with a body joint at the origin and no parts.</summary>
    public static RiggedModel Create()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        return model;
    }

    /// <summary>Creates a model with a body that stands on the ground. Moving parts can be added to it.</summary>
    public static RiggedModel Create(Action<MeshBuilder> drawBody)
    {
        var model = Create();
        model.AddPart(Joint.Body, Model.Create(drawBody));
        return model;
    }

    /// <summary>Adds a moving part, such as a lid or a door, to a rigged model. The part has its own joint.</summary>
    /// <param name="pivot">Position of the joint relative to its parent. Also the origin for drawing the part.</param>
    /// <param name="angles">Rotation of the part at rest, as Euler angles in degrees.</param>
    public static void AddMovingPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body, Vector3 angles = default)
    {
        model.AddBone(joint, parent, pivot, angles);
        model.AddPart(joint, Model.Create(draw));
    }
}
