namespace Toybox.Engine.Tests;

public sealed class ClothTests
{
    readonly Cloth cloth;
    readonly CapsuleCollider brush;

    public ClothTests()
    {
        World.Start();
        var strip = new SceneObject(name: "Strip", isActive: false);
        strip.Transform.Position = new(0, 4, 0);
        cloth = strip.Add<Cloth>(cloth => cloth.Size = new(1, 3));
        strip.IsActive = true;
        brush = new SceneObject(name: "Brush").Add<CapsuleCollider>(capsule =>
        {
            capsule.Radius = .5f;
            capsule.Height = 2;
        });
        cloth.Capsules = [brush];
        MoveBrush(-3, -3);
    }

    Vector3 LowestPoint => cloth.Points[^1];

    /// <summary>Moves the brush along the z axis at constant speed, within one second.</summary>
    void MoveBrush(float from, float to)
    {
        for (int i = 0; i <= 60; i++)
        {
            brush.Transform.Position = new(0, 1.5f, from + (to - from) * i / 60);
            World.Step();
        }
    }

    [Fact]
    public void Hanging_cloth_falls_asleep_until_it_is_pushed()
    {
        World.Simulate(2);
        Assert.All(cloth.Points, static point => Assert.InRange(point.Y, .9f, 4));
        Assert.InRange(LowestPoint.X, .4f, .5f);
        Assert.True(cloth.IsAsleep);

        cloth.Push(new(0, 0, 3));
        World.Simulate(.3f);
        Assert.True(LowestPoint.Z > .4f, $"{LowestPoint}");
    }

    [Fact]
    public void Capsule_pushes_the_cloth_aside_until_it_moves_away()
    {
        const float BrushZ = .6f;
        World.Simulate(2);

        MoveBrush(-3, BrushZ);
        Assert.True(LowestPoint.Z > .8f, $"{LowestPoint}");
        Assert.All(cloth.Points, static point =>
        {
            float distance = new Vector2(point.X, point.Z - BrushZ).Length();
            Assert.True(distance > .48f || point.Y > 2, $"{point}");
        });

        MoveBrush(BrushZ, -4);
        World.Simulate(8);
        Assert.Equal(0, LowestPoint.Z, .1f);

        World.Simulate(8);
        Assert.True(cloth.IsAsleep);
    }
}
