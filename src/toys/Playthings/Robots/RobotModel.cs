using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a complete, dancing robot.</summary>
static class RobotModel
{
    const float LegHeight = .82f;

    /// <summary>Creates a robot with two boots. It dances while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour, Colour trim) => new()
    {
        Name = "Robot",
        RiggedModel = CreateRig(colour, trim),
        Controller = WorkControllers.CreateWorking(Loop("Robot", seconds: 2,
            Rotate(Joint.Body, y: Swing(16), z: Swing(4, cycles: 2)),
            Rotate(Joint.Head, y: Swing(-22), z: Swing(-7, cycles: 2)),
            Rotate(Joint.ArmRight, x: Beat(-70, cycles: 2)),
            Rotate(Joint.ArmLeft, x: Beat(-70, cycles: 2, phase: .5f)),
            Squash(Joint.Body, Bounce(.05f, count: 4)))),
        CollisionShapes = [CollisionShape.Box(new(2.2f, 3.4f, 1.1f), new(0, 1.7f, 0))],
    };

    static RiggedModel CreateRig(Colour colour, Colour trim)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(mesh => RobotLegsModel.Draw(mesh, colour, trim, RobotStyle.Walker)));
        model.AddMovingPart(Joint.Body, new(0, LegHeight, 0), mesh => RobotBodyModel.Draw(mesh, colour, trim), parent: Joint.Root);
        model.AddMovingPart(Joint.Head, RobotBodyModel.Neck, mesh => RobotHeadModel.Draw(mesh, colour, trim, RobotStyle.Walker));
        var arm = Model.Create(mesh => RobotArmModel.Draw(mesh, colour, trim, RobotStyle.Walker));
        model.AddLimbPair(Joint.ArmRight, Joint.Body, RobotBodyModel.RightShoulder, arm, eulerAngles: new(0, 0, 8));
        return model;
    }
}
