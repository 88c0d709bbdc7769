namespace Toybox.Toys;

// Factory methods for wall and floor decoration.
public partial record Toy
{
    public static Toy Mirror(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Mirror", mesh => MirrorModel.Draw(mesh, frame ?? Palette.Honey));

    public static Toy StandingMirror(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Standing mirror", mesh => MirrorModel.DrawOnStand(mesh, frame ?? Palette.Blossom));

    /// <summary>Returns a framed picture.</summary>
    public static Toy Picture(PictureMotif motif = PictureMotif.Hills, Colour? frame = null) =>
        GetOrBuildStatic((motif, frame), "Picture", mesh => WallPictureModel.Draw(mesh, frame ?? Palette.Honey, motif));

    /// <summary>Returns curtains on a rod. The origin is the middle of the rod.</summary>
    public static Toy Curtains(Colour? cloth = null, float width = 5, float height = 4.9f) =>
        GetOrBuildStatic((cloth, width, height), "Curtains", mesh => CurtainsModel.Draw(mesh, width, height, cloth ?? Palette.Honey));

    public static Toy Rug(Colour? colour = null, Colour? borderColour = null, float width = 5, float depth = 3) =>
        GetOrBuildStatic((colour, borderColour, width, depth), "Rug",
            mesh => RugModel.Draw(mesh, width, depth, colour ?? Palette.Poppy, borderColour ?? Palette.Honey));

    public static Toy RoundRug(Colour? colour = null, Colour? borderColour = null, float radius = 2.6f) =>
        GetOrBuildStatic((colour, borderColour, radius), "Round rug",
            mesh => mesh.AddRug(radius,
                colour ?? Palette.Ocean, Palette.Milk, borderColour ?? Palette.Sky, Palette.Milk.Mix(borderColour ?? Palette.Sky, .5f)));
}
