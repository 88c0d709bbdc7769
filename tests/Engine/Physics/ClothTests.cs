namespace Toybox.Engine.Tests;

public class ClothTests
{
    [Fact]
    public void Cloth_is_pushed_by_a_capsule_and_falls_asleep_afterwards()
    {
        World.Start();
        var strip = new SceneObject("Strip", isActive: false);
        strip.Transform.Position = new(0, 4, 0);
        var cloth = strip.Add<Cloth>(cloth => cloth.Size = new(1, 3));
        strip.IsActive = true;
        var brush = new SceneObject("Brush").Add<CapsuleCollider>(rod =>
        {
            rod.Radius = .5f;
            rod.Height = 2;
        });
        cloth.Capsules = [brush];
        MoveBrush(-3, -3);
        World.Simulate(2);
        Assert.All(cloth.Points, point => Assert.InRange(point.Y, .9f, 4));
        Assert.InRange(LowestPoint().X, .4f, .5f);
        Assert.True(cloth.IsAsleep);

        MoveBrush(-3, .6f);
        float offset = LowestPoint().Z;
        Assert.True(offset > .8f, $"{offset}");
        Assert.All(cloth.Points, point => Assert.True(new Vector2(point.X, point.Z - .6f).Length() > .48f || point.Y > 2, $"{point}"));
        MoveBrush(.6f, -4);
        World.Simulate(8);
        Assert.Equal(0, LowestPoint().Z, .1f);

        World.Simulate(8);
        Assert.True(cloth.IsAsleep);
        cloth.Push(new(0, 0, 3));
        World.Simulate(.3f);
        Assert.True(LowestPoint().Z > .4f, $"{LowestPoint()}");

        Vector3 LowestPoint() => cloth.Points[^1];

        void MoveBrush(float from, float to)
        {
            for (int i = 0; i <= 60; i++)
            {
                brush.Transform.Position = new(0, 1.5f, from + (to - from) * i / 60);
                World.Step();
            }
        }
    }
}
