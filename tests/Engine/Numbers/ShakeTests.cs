namespace Toybox.Engine.Tests;

public sealed class ShakeTests
{
    [Fact]
    public void Shake_stays_within_its_strength_and_returns_to_the_start()
    {
        World.Start();
        var target = new SceneObject().Transform;
        var position = new Vector3(1, 2, 3);
        var rotation = Angle.Euler(10, 20, 30);
        target.Position = position;
        target.Rotation = rotation;
        float maxDistance = 0;

        target.ShakePosition(new(.1f, 0, 0), seconds: 1);
        target.ShakeRotation(new(0, 0, 10), seconds: 1, randomness: 10, fades: false);
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            maxDistance = MathF.Max(maxDistance, MathF.Abs(target.Position.X - position.X));
            Assert.Equal(position.Y, target.Position.Y);
            Assert.Equal(position.Z, target.Position.Z);
            Assert.InRange(Angle.Between(rotation, target.Rotation), 0, 10.1f);
        }

        Assert.InRange(maxDistance, .03f, .1001f);
        Assert.Equal(position, target.Position);
        Assert.Equal(0, Angle.Between(rotation, target.Rotation), .1f);
    }
}
