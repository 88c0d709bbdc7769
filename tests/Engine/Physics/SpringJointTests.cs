namespace Toybox.Engine.Tests;

public sealed class SpringJointTests
{
    [Fact]
    public void Spring_has_its_frequency_and_comes_to_rest()
    {
        const float Frequency = 1;
        const float RestHeight = 6;
        const float RestLength = 3;
        var weight = new PhysicsScene(hasFloor: false).AddBox(new(0, RestHeight - 1, 0), new(.5f));
        weight.Drag = 0;
        weight.Mass = 3;
        weight.UsesGravity = false;
        weight.Add<SpringJoint>(spring =>
        {
            spring.ConnectedAnchor = new(0, RestHeight + RestLength, 0);
            spring.RestLength = RestLength;
            spring.Frequency = Frequency;
            spring.Damping = .1f;
        });
        var heights = new List<float>();

        for (int i = 0; i < 60; i++)
        {
            World.Step();
            heights.Add(weight.Transform.Position.Y);
        }
        int highestFrame = heights.IndexOf(heights.Max());
        Assert.Equal(.5f / Frequency / Time.FrameSeconds, highestFrame, 6f);
        Assert.InRange(heights.Max(), 6.4f, 7);

        World.Simulate(8);
        Assert.Equal(RestHeight, weight.Transform.Position.Y, .05f);
    }
}
