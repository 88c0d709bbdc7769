using Mobbi.Tottle.AI;
using static Mobbi.Tottle.AI.AiAgent.SteeringBehavior;

namespace Mobbi.Test;

/// <summary>Panel for selecting the steering and edge behaviour of all agents in the steering sandbox.</summary>
public sealed class SteeringKidUI : Component
{
    static readonly AiAgent.SteeringBehavior[] behaviors = [Wander, Seek, Flee, Flock, FollowPath];
    static readonly AgentBounds.EdgeBehavior[] edges = [AgentBounds.EdgeBehavior.Bounce, AgentBounds.EdgeBehavior.Wrap];

    public List<SteeredAiAgent> agents = [];

    public void OnSteeringBehaviorChange(int option)
    {
        if (option < 0 || option >= behaviors.Length) return;
        foreach (var agent in agents) agent.Behavior = behaviors[option];
    }

    public void OnEdgeBehaviorChange(int option)
    {
        if (option < 0 || option >= edges.Length) return;
        foreach (var agent in agents) agent.EdgeBehavior = edges[option];
    }
}
