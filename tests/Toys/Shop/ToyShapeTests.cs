namespace Toybox.Toys.Tests.Shop;

public sealed class ToyShapeTests
{
    // Models that do not stand on the ground, because they hang, float in the air or rise from water.
    static readonly string[] airborne =
    [
        "Sun", "Moon", "Star", "Liana", "Water", "Island", "CeilingLamp", "Curtains", "HungTowel", "Mirror", "Picture", "WallClock",
        "RobotArm", "DiscoBall", "PaperLantern", "Bauble", "Stocking", "Bunting", "PaperChain", "FairyLights",
    ];

    public static TheoryData<string> FactoryNames => [.. ToyFactories.Names];

    public static TheoryData<string> StandingToys => [.. ToyFactories.Names.Except(airborne)];

    [Theory]
    [MemberData(nameof(FactoryNames))]
    public void Toy_is_cached_and_has_few_triangles_in_the_distance(string factory)
    {
        var toy = ToyFactories.Create(factory);
        Assert.Same(toy, ToyFactories.Create(factory));

        int Triangles(DetailLevel level) => (toy.RiggedModel?.CountTriangles(level) ?? 0) + (toy.Model?[level].TriangleCount ?? 0);
        Assert.InRange(Triangles(DetailLevel.Near), 10, 25_000);
        Assert.InRange(Triangles(DetailLevel.Middle), 10, 1500);
        Assert.InRange(Triangles(DetailLevel.Far), 8, 400);
    }

    [Theory]
    [MemberData(nameof(StandingToys))]
    public void Toy_stands_on_the_ground(string factory)
    {
        var bounds = ToyFactories.GetBounds(ToyFactories.Create(factory));
        // The roots or keel of a model may be below the ground.
        Assert.InRange(bounds.Min.Y, -1.1f, .15f);
        Assert.True(bounds.Max.Y > -.001f);
    }
}
