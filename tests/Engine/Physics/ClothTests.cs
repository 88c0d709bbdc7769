namespace Toybox.Engine.Tests;

public class ClothTests
{
    [Fact]
    public void A_strip_sleeps_gives_way_to_a_capsule_and_hangs_again()
    {
        World.Start();
        var strip = new SceneObject("Strip", isActive: false);
        strip.Transform.Position = new(0, 4, 0);
        var cloth = strip.Add<Cloth>(cloth => cloth.Size = new(1, 3));
        strip.IsActive = true;
        var brush = new SceneObject("Brush").Add<CapsuleCollider>(rod => (rod.Radius, rod.Height) = (.5f, 2));
        cloth.Capsules = [brush];
        Move(-3, -3);
        World.Simulate(2);
        Assert.All(cloth.Points, point => Assert.InRange(point.Y, .9f, 4));
        Assert.InRange(Lowest().X, .4f, .5f);
        Assert.True(cloth.IsAsleep);

        Move(-3, .6f);
        float sideOffset = Lowest().Z;
        Assert.True(sideOffset > .8f, $"{sideOffset}");
        Assert.All(cloth.Points, point => Assert.True(new Vector2(point.X, point.Z - .6f).Length() > .48f || point.Y > 2, $"{point}"));
        Move(.6f, -4);
        World.Simulate(8);
        Assert.Equal(0, Lowest().Z, .1f);

        World.Simulate(8);
        Assert.True(cloth.IsAsleep);
        cloth.Push(new(0, 0, 3));
        World.Simulate(.3f);
        Assert.True(Lowest().Z > .4f, $"{Lowest()}");

        Vector3 Lowest() => cloth.Points[^1];

        void Move(float from, float to)
        {
            for (int i = 0; i <= 60; i++)
            {
                brush.Transform.Position = new(0, 1.5f, from + (to - from) * i / 60);
                World.Step();
            }
        }
    }
}
