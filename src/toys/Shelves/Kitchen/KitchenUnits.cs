namespace Toybox.Toys;

// Factory methods for kitchen furniture. Appliances are three pegs wide, so that they fit side by side. Doors and taps open with the
// animator parameter "Open" or "IsOpen".
public partial record Toy
{
    /// <summary>Returns a cooker with an oven that opens and room for four pots on top.</summary>
    public static Toy Cooker(Colour? colour = null) =>
        GetOrBuild(colour, () => CookerModel.Create(colour ?? Palette.Milk));

    public static Toy Fridge(Colour? colour = null) =>
        GetOrBuild(colour, () => FridgeModel.Create(colour ?? Palette.Sky));

    /// <summary>Returns a sink with a tap that runs while the animator parameter "IsOpen" is set.</summary>
    public static Toy Sink(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => SinkModel.Create(frame ?? Palette.Milk, doors ?? Palette.Lagoon));

    public static Toy KitchenCupboard(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => KitchenCupboardModels.CreateCupboard(frame ?? Palette.Milk, doors ?? Palette.Lagoon));

    /// <summary>Returns a wall cupboard that fits above the other kitchen furniture.</summary>
    public static Toy WallCupboard(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => KitchenCupboardModels.CreateWallCupboard(frame ?? Palette.Milk, doors ?? Palette.Lagoon));
}
