namespace Toybox.Toys;

// Factory methods for roadworks and firefighting equipment.
public partial record Toy
{
    public static Toy TrafficCone(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Traffic cone", mesh => TrafficConeModel.Draw(mesh, colour ?? Palette.Carrot));

    public static Toy RoadBarrier(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Road barrier", mesh => RoadBarrierModel.Draw(mesh, colour ?? Palette.Poppy))
            .WithLamp(new(1.05f, 1.65f, -.3f), radius: .6f));

    public static Toy FireExtinguisher(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Fire extinguisher", mesh => FireExtinguisherModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Hydrant(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Hydrant", mesh => HydrantModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy HardHat(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Hard hat", mesh => HardHatModel.Draw(mesh, colour ?? Palette.Honey));
}
