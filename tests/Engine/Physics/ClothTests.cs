namespace Toybox.Engine.Tests;

public sealed class ClothTests
{
    const float BrushRadius = .5f;

    /// <summary>Z coordinate at which the brush is clear of the cloth.</summary>
    const float FarAwayZ = -3;

    readonly Cloth cloth;
    readonly CapsuleCollider brush;

    /// <summary>Hangs up a cloth three units high, and lets it come to rest.</summary>
    public ClothTests()
    {
        World.Start();
        var strip = new SceneObject(name: "Strip", isActive: false);
        strip.Transform.Position = new(0, 4, 0);
        cloth = strip.Add<Cloth>(cloth => cloth.Size = new(1, 3));
        strip.IsActive = true;
        brush = new SceneObject(name: "Brush").Add<CapsuleCollider>(capsule =>
        {
            capsule.Radius = BrushRadius;
            capsule.Height = 2;
        });
        PlaceBrush(FarAwayZ);
        cloth.Capsules = [brush];
        World.Simulate(3);
    }

    Vector3 LowestPoint => cloth.Points[^1];

    [Fact]
    public void Hanging_cloth_keeps_its_shape_and_falls_asleep()
    {
        Assert.All(cloth.Points, static point => Assert.InRange(point.Y, .9f, 4));
        Assert.InRange(LowestPoint.X, .4f, .5f);
        Assert.True(cloth.IsAsleep);
    }

    [Fact]
    public void Push_wakes_the_cloth()
    {
        cloth.Push(new(0, 0, 3));
        World.Simulate(.3f);

        Assert.True(LowestPoint.Z > .4f, $"{LowestPoint}");
        Assert.False(cloth.IsAsleep);
    }

    [Fact]
    public void Capsule_pushes_the_cloth_aside()
    {
        const float BrushZ = .6f;
        const float Tolerance = .02f;

        SweepBrush(FarAwayZ, BrushZ);

        Assert.True(LowestPoint.Z > .8f, $"{LowestPoint}");
        var pointsBesideBrush = cloth.Points.ToArray().Where(static point => point.Y <= 2);
        Assert.All(pointsBesideBrush, static point =>
        {
            float distance = new Vector2(point.X, point.Z - BrushZ).Length();
            Assert.True(distance > BrushRadius - Tolerance, $"{point}");
        });
    }

    [Fact]
    public void Cloth_swings_back_when_the_capsule_moves_away()
    {
        SweepBrush(FarAwayZ, .6f);
        SweepBrush(.6f, FarAwayZ - 1);
        World.Simulate(8);
        Assert.Equal(0, LowestPoint.Z, .1f);

        World.Simulate(8);
        Assert.True(cloth.IsAsleep);
    }

    void PlaceBrush(float z) => brush.Transform.Position = new(0, 1.5f, z);

    /// <summary>Moves the brush along the z axis at constant speed for one second.</summary>
    void SweepBrush(float fromZ, float toZ)
    {
        const int Frames = 60;
        for (int i = 0; i <= Frames; i++)
        {
            PlaceBrush(fromZ + (toZ - fromZ) * i / Frames);
            World.Step();
        }
    }
}
