namespace Toybox.Toys;

// Factory methods for plants and animals of the sea floor.
public partial record Toy
{
    public static Toy SeaGrass(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Sea grass", mesh => mesh.AddSeaGrass(colour ?? Palette.Leaf));

    public static Toy BranchCoral(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Branch coral", mesh => mesh.AddBranchCoral(colour ?? Palette.Poppy));

    public static Toy TubeCoral(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Tube coral", mesh => mesh.AddTubeCoral(colour ?? Palette.Plum));

    public static Toy BrainCoral(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Brain coral", mesh => mesh.AddBrainCoral(colour ?? Palette.Blossom));

    public static Toy Shell(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Shell", mesh => mesh.AddSeashell(colour ?? Palette.Blossom));
}
