namespace Toybox.Engine.Tests;

public sealed class ReleasedBodyTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Released_body_falls_however_long_it_was_held()
    {
        var sleepingNeighbour = scene.AddBlock(new(9, 30, 0), static body => body.UsesGravity = false);
        for (int framesAtRest = 50; framesAtRest < 75; framesAtRest++)
        {
            var body = scene.AddBlock(new(0, 5, 0), static body => body.IsDynamic = false);
            Drag(body);
            for (int i = 0; i < framesAtRest; i++) World.Step();

            body.IsDynamic = true;
            World.Simulate(.3f);

            Assert.True(body.Transform.Position.Y < 4.8f);
            body.Object.Destroy();
        }
        Assert.True(sleepingNeighbour.IsAsleep);

        static void Drag(PhysicsBody body)
        {
            for (int i = 0; i < 10; i++)
            {
                body.Transform.Position += new Vector3(.1f, 0, 0);
                World.Step();
            }
        }
    }
}
