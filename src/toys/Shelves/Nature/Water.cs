namespace Toybox.Toys;

// Factory methods for water: ponds, sheets of water and waves.
public partial record Toy
{
    /// <summary>Returns a pond with clear water and a sandy shore.</summary>
    public static Toy Pond(float width = 6, float depth = 2.6f) => GetOrBuild((width, depth), () => new()
    {
        Name = "Pond",
        Model = Model.Create(mesh => mesh.AddPond(width, depth)),
        Pieces = [new(CreateClearWater(Model.Create(mesh => mesh.AddPondSurface(width, depth))), new(0, .16f, 0))],
    });

    /// <summary>Returns a transparent sheet of water.</summary>
    public static Toy Water(float width = 6, float depth = 3, Colour? colour = null) =>
        GetOrBuild((width, depth, colour), () => CreateClearWater(Model.Create(mesh => mesh.AddOvalWater(width, depth)), colour));

    public static Toy Lily(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Lily", mesh => mesh.AddLily(petals ?? Palette.Blossom));

    /// <summary>
    /// Returns a sea wave: a flat board with a wavy upper edge and foam. Several waves, one behind the other, look like the sea.
    /// </summary>
    public static Toy Wave(float width = 30, float height = .7f, Colour? water = null, float phase = 0) =>
        GetOrBuild((width, height, water, phase), () =>
        {
            int crests = (int)(width / 2.4f);
            var waterColour = water ?? Palette.Sky.Mix(Palette.Ocean, .4f);
            var foamColour = Palette.Milk.Mix(Palette.Sky, .2f);
            return new()
            {
                Name = "Wave",
                Model = Model.Create(mesh => mesh.AddWave(width, height, crests, waterColour, foamColour, phase)),
                CollisionShapes = [],
            };
        });

    public static Toy Waterfall(Colour? rock = null) =>
        GetOrBuild(rock, () => Waterfalls.CreateWaterfall(rock ?? Palette.Milk.Mix(Palette.Night, .38f)));

    static Toy CreateClearWater(Model model, Colour? colour = null) =>
        CreateTransparentToy("Water", model, colour ?? Palette.Sky.Mix(Palette.Ocean, .25f), opacity: .6f);
}
