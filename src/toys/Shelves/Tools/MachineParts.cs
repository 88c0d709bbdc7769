using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Factory methods for parts of machines.
public partial record Toy
{
    public static Toy Screw(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Screw", mesh => ScrewModel.Draw(mesh, colour ?? Palette.Sky));

    public static Toy Nut(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Nut", mesh => NutModel.Draw(mesh, colour ?? Palette.Honey));

    /// <summary>
    /// Returns a gear that faces the camera and rotates while the animator parameter "IsWorking" is set. Its radius is 0.1 units per tooth.
    /// </summary>
    public static Toy Gear(Colour? colour = null, int teeth = 8) => GetOrBuild((colour, teeth), () =>
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, teeth * .1f + .09f, 0));
        model.AddPart(Joint.Body, Model.Create(mesh => GearModel.Draw(mesh, teeth, colour ?? Palette.Carrot)));
        return CreateWorkingToy("Gear", model, seconds: teeth * .4f, [Rotate(Joint.Body, z: Spin(turns: -1))]);
    });

    public static Toy Battery(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Battery", mesh => BatteryModel.Draw(mesh, colour ?? Palette.Honey));
}
