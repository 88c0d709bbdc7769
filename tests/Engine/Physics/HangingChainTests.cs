namespace Toybox.Engine.Tests;

/// <summary>Tests for distance joints: a chain of eight beads hangs from a hand.</summary>
public sealed class HangingChainTests
{
    const int BeadCount = 8;
    const float BeadDistance = .4f;
    const float HandY = 10;

    readonly PhysicsBody hand;
    readonly List<PhysicsBody> beads = [];

    public HangingChainTests()
    {
        var scene = new PhysicsScene(hasFloor: false);
        hand = scene.AddBox(new(0, HandY, 0), new(.2f));
        hand.IsDynamic = false;
        for (int i = 1; i <= BeadCount; i++)
        {
            var bead = scene.AddBox(new(i * BeadDistance, HandY, 0), new(.3f));
            bead.Drag = .6f;
            bead.Add<DistanceJoint>().ConnectedBody = beads.LastOrDefault(hand);
            beads.Add(bead);
        }
        World.Simulate(6);
    }

    [Fact]
    public void Chain_of_distance_joints_hangs_down()
    {
        var previous = hand;
        foreach (var bead in beads)
        {
            Assert.Equal(BeadDistance, Vector3.Distance(bead.Transform.Position, previous.Transform.Position), .04f);
            previous = bead;
        }
        Assert.Equal(HandY - BeadCount * BeadDistance, beads[^1].Transform.Position.Y, .25f);
    }

    [Fact]
    public void Chain_follows_its_first_body()
    {
        for (int i = 0; i < 60; i++)
        {
            hand.Transform.Position += new Vector3(.05f, 0, 0);
            World.Step();
        }
        World.Simulate(12);

        Assert.Equal(3, beads[^1].Transform.Position.X, .5f);
    }

    [Fact]
    public void Destroying_a_bead_splits_the_chain()
    {
        beads[3].Object.Destroy();
        World.Simulate(2);

        Assert.True(beads[2].Transform.Position.Y > 8);
        Assert.True(beads[4].Transform.Position.Y < 0);
    }
}
