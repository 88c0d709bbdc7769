using Mobbi;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

public sealed class AgentBoundsTests : MeadowTestBase
{
    [Theory]
    [InlineData(AgentBounds.EdgeBehavior.Bounce, 10, -1.5f)]
    [InlineData(AgentBounds.EdgeBehavior.Wrap, -10, 1.5f)]
    public void Agent_bounces_or_wraps_around_at_the_edge(AgentBounds.EdgeBehavior behaviour, float x, float speed)
    {
        meadow.width = 20;
        var agent = AddAgent(None, 9.99f);
        agent.edgeBehavior = behaviour;

        agent.ResetVelocityAndPosition(new(1.5f, 0, 0), agent.Position);
        SeekNothing(agent);

        Assert.Equal(x, agent.Position.X);
        Assert.Equal(speed, agent.Velocity.X);
    }

    [Fact]
    public void Bounds_include_only_their_lower_edge_and_every_height()
    {
        meadow.width = 20;

        Assert.True(meadow.Contains(new(-10, 50, 0)));
        Assert.False(meadow.Contains(new(10, 0, 0)));
    }

    [Fact]
    public void Agent_can_ignore_the_bounds()
    {
        meadow.width = 20;
        var agent = AddAgent(None);
        agent.IgnoreBounds = true;

        agent.Position = new(30, 7, 0);
        SeekNothing(agent);

        Assert.Equal(30, (int)MathF.Round(agent.Position.X));
        Assert.Equal(0, agent.Position.Y);
    }

    // Updates a steered agent once without a steering force.
    static void SeekNothing(SteeredAgent agent)
    {
        World.Step();
        agent.Behavior = Seek;
        agent.SeekTarget = null;
        agent.UpdateBehavior();
    }
}
