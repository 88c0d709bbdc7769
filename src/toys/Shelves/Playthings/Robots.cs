namespace Toybox.Toys;

// Factory methods for robots and their parts.
public partial record Toy
{
    /// <summary>Returns a dancing robot.</summary>
    public static Toy Robot(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () => RobotModel.Create(colour ?? Palette.Lagoon, trim ?? Palette.Honey));

    public static Toy RobotBody(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () =>
            CreateStaticToy("Robot body", mesh => RobotBodyModel.Draw(mesh, colour ?? Palette.Lagoon, trim ?? Palette.Honey))
                .WithSockets(
                    new(SocketKind.Peg, RobotBodyModel.Neck, CustomName: "Neck"),
                    new(SocketKind.Peg, RobotBodyModel.RightShoulder, CustomName: "Right shoulder"),
                    new(SocketKind.Peg, RobotBodyModel.RightShoulder * new Vector3(-1, 1, 1), CustomName: "Left shoulder")));

    /// <summary>Returns a robot head.</summary>
    /// <param name="kind">0 for a box, 1 for a dome, 2 for a box with one eye.</param>
    public static Toy RobotHead(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((kind, colour, trim), "Robot head",
            mesh => RobotHeadModel.Draw(mesh, colour ?? Palette.Carrot, trim ?? Palette.Honey, (RobotStyle)kind));

    /// <summary>Returns a robot arm. It hangs down from the shoulder, which is at its origin.</summary>
    /// <param name="kind">0 for a claw, 1 for a hand, 2 for a spanner.</param>
    public static Toy RobotArm(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((kind, colour, trim), "Robot arm",
            mesh => RobotArmModel.Draw(mesh, colour ?? Palette.Poppy, trim ?? Palette.Honey, (RobotStyle)kind));

    /// <summary>Returns the lower part of a robot, on which its body stands.</summary>
    /// <param name="kind">0 for legs with boots, 1 for caterpillar tracks, 2 for a wheel.</param>
    public static Toy RobotLegs(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((kind, colour, trim), () =>
            CreateStaticToy("Robot legs",
                    mesh => RobotLegsModel.Draw(mesh, colour ?? Palette.Plum, trim ?? Palette.Honey, (RobotStyle)kind))
                .WithSockets(new Socket(SocketKind.Peg, new(0, .82f, 0), CustomName: "Hips")));
}
