using Mobbi;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

public sealed class AgentTargetTests : MeadowTestBase
{
    [Fact]
    public void Arriving_agent_slows_down_before_its_target_and_a_seeking_one_does_not()
    {
        SteeredAgent arrivingAgent = AddAgent(Arrive);
        SteeredAgent seekingAgent = AddAgent(Seek);
        seekingAgent.SeekTarget = AddSpot(6);
        arrivingAgent.SeekTarget = seekingAgent.SeekTarget;

        MoveAgents(1, arrivingAgent, seekingAgent);
        Assert.Equal(2, arrivingAgent.Velocity.Length(), .01f);
        Assert.True(Vector3.Dot(arrivingAgent.Transform.Forward, Vector3.UnitX) > .95f);

        MoveAgents(1.8f, arrivingAgent, seekingAgent);
        Assert.Equal(2, seekingAgent.Velocity.Length(), .01f);
        Assert.True(arrivingAgent.Velocity.Length() < 1.5f);

        MoveAgents(9, arrivingAgent, seekingAgent);
        AssertNear(new(6, 0, 0), arrivingAgent.Transform.Position, tolerance: .1f);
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
}
