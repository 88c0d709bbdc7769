namespace Toybox.Engine.Tests;

public sealed class CollisionOrderTests
{
    /// <summary>
    /// Repeats the collision with different numbers of unrelated objects. These must not affect the order of the events, so that
    /// simulations with the same seed are reproducible.
    /// </summary>
    [Fact]
    public void Simultaneous_collisions_are_reported_in_the_order_of_creation()
    {
        string[] tileNames = ["0", "1", "2", "3", "4", "5"];
        for (int otherCount = 0; otherCount < 12; otherCount++)
        {
            World.Start();
            for (int i = 0; i < otherCount; i++) CollisionListener.Create("other", new(100 + 3 * i, 0, 0));
            for (int i = 0; i < tileNames.Length; i++) CollisionListener.Create(tileNames[i], new(1.1f * i, 0, 0));
            var plank = CollisionListener.Create("plank", new(2.75f, 1.2f, 0), body: BodyKind.Dynamic);
            plank.Object.Get<BoxCollider>()!.Size = new(6.6f, 1, 1);

            World.Simulate(.5f);

            Assert.Equal(tileNames.Select(name => "hit " + name), plank.events);
        }
    }
}
