namespace Toybox.Toys;

// Factory methods for parts of gardens and fields.
public partial record Toy
{
    /// <summary>Returns a fence section as wide as a ground tile. Neighbouring sections share a post.</summary>
    public static Toy Fence(Colour? colour = null, bool hasLastPost = true) =>
        GetOrBuildStatic((colour, hasLastPost), "Fence", mesh => mesh.AddFence(colour ?? Palette.Milk, hasLastPost));

    /// <summary>Returns a double gate that opens.</summary>
    public static Toy Gate(Colour? colour = null) =>
        GetOrBuild(colour, () => Gates.CreateGate(colour ?? Palette.Milk));

    public static Toy SoilBed(float width = 6, float depth = 1.5f) =>
        GetOrBuildStatic((width, depth), "Soil bed", mesh => mesh.AddSoilBed(width, depth));

    /// <summary>Returns a vegetable bed with five carrots that can be pulled out. Each one is at its own hold socket.</summary>
    public static Toy VegetableBed() => GetOrBuild(() =>
    {
        Vector3[] holes = [.. Enumerable.Range(0, 5).Select(i => new Vector3((i - 2) * 1.2f, .28f, 0))];
        var sockets = holes.Select((hole, i) => new Socket(SocketKind.Hold, hole, CustomName: $"Hole {i + 1}"));
        var carrots = holes.Select(hole => new ToyPiece(CarrotPlant(), hole));
        return SoilBed().WithName("Vegetable bed").WithSockets([.. sockets]).WithPieces(carrots);
    });

    /// <summary>Returns a growing carrot with its tip in the soil.</summary>
    public static Toy CarrotPlant() =>
        GetOrBuildStatic("Carrot", mesh => mesh.AddCarrot());

    public static Toy PumpkinPlant(float size = 1) =>
        GetOrBuildStatic(size, "Pumpkin", mesh => mesh.AddPumpkin(size));

    public static Toy HayRoll(float radius = 1) =>
        GetOrBuildStatic(radius, "Hay roll", mesh => mesh.AddHayRoll(radius));

    public static Toy FruitCrate(Colour? fruit = null) =>
        GetOrBuildStatic(fruit, "Fruit crate", mesh => mesh.AddCrate(Palette.Straw.Mix(Palette.Cocoa, .25f), fruit ?? Palette.Poppy));

    public static Toy Hive() =>
        GetOrBuildStatic("Hive", mesh => mesh.AddHive());
}
