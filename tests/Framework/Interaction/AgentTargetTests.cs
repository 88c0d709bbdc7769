using Mobbi;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

public sealed class AgentTargetTests : MeadowTestBase
{
    const float MaxSpeed = 2;
    const float TargetX = 6;

    [Fact]
    public void Agent_moves_towards_its_target_at_full_speed()
    {
        var agent = AddAgentWithTarget(Arrive);

        MoveAgents(1, agent);

        Assert.Equal(MaxSpeed, agent.Velocity.Length(), .01f);
        Assert.True(Vector3.Dot(agent.Transform.Forward, Vector3.UnitX) > .95f);
    }

    [Fact]
    public void Arriving_agent_slows_down_before_its_target()
    {
        var agent = AddAgentWithTarget(Arrive);

        MoveAgents(2.8f, agent);
        Assert.True(agent.Velocity.Length() < .75f * MaxSpeed);

        MoveAgents(9, agent);
        AssertNear(new(TargetX, 0, 0), agent.Transform.Position, tolerance: .1f);
    }

    [Fact]
    public void Seeking_agent_does_not_slow_down_before_its_target()
    {
        var agent = AddAgentWithTarget(Seek);

        MoveAgents(2.8f, agent);

        Assert.Equal(MaxSpeed, agent.Velocity.Length(), .01f);
    }

    [Fact]
    public void Agent_without_a_behaviour_stops()
    {
        var agent = AddAgent(None, velocity: new(2, 0, 0));

        MoveAgents(Time.FrameSeconds, agent);

        Assert.Equal(default, agent.Velocity);
    }

    [Fact]
    public void Agent_flees_from_a_close_target()
    {
        var agent = AddAgent(Flee, velocity: new(.1f, 0, 0));
        agent.FleeTarget = AddSpot(3);
        MoveAgents(.5f, agent);
        Assert.True(agent.Velocity.X < 0);
    }

    [Fact]
    public void Agent_does_not_flee_from_a_distant_target()
    {
        var agent = AddAgent(Flee, velocity: new(.1f, 0, 0));
        agent.FleeTarget = AddSpot(7);
        MoveAgents(.5f, agent);
        Assert.True(agent.Velocity.X >= 0);
    }

    [Fact]
    public void Agent_flees_from_a_target_at_its_own_position()
    {
        var agent = AddAgent(Flee);
        agent.FleeTarget = AddSpot(0);
        MoveAgents(1, agent);
        Assert.True(agent.Position.Length() > .5f);
    }

    SteeredAgent AddAgentWithTarget(SteeredAgent.SteeringBehavior behaviour)
    {
        var agent = AddAgent(behaviour);
        agent.SeekTarget = AddSpot(TargetX);
        return agent;
    }
}
