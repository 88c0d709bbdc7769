namespace Toybox.Toys.Vehicles;

/// <summary>Creates rigged vehicle models, and defines their common colours and dimensions.</summary>
public static class Bodywork
{
    internal static readonly Paint LampPaint = Palette.Milk.WithGlow(1);
    internal static readonly Paint GlassPaint = Palette.Sky.Mix(Palette.Milk, .45f).WithGlow(.6f);
    internal static readonly Colour MetalColour = Palette.Milk.Mix(Palette.Night, .22f);
    internal static readonly Colour DarkColour = Vehicles.Wheels.Rubber;

    public const float CabLength = 2.4f;
    public const float CabHeight = 3.85f;

    /// <summary>Ground clearance of a vehicle: the height of its underside, in units.</summary>
    public const float UndersideHeight = .6f;

    /// <summary>
    /// Creates the rigged model of a vehicle. Its body is drawn in side view, with the x axis pointing forward. Lengths are in units.
    /// </summary>
    /// <param name="bodyHeight">Height of the body joint above the ground.</param>
    public static RiggedModel CreateVehicleRig(Action<MeshBuilder> drawSide, float bodyHeight = 0)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, bodyHeight, 0));
        model.AddPart(Joint.Body, SideViewModel.Create(drawSide));
        return model;
    }
}
