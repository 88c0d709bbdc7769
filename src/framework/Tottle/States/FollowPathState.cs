using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure walks along the path of its <see cref="AiAgent"/>, once or in a loop.</summary>
public class FollowPathState : AgentState
{
    /// <summary>Creates a state in which a figure walks along the path of its agent.</summary>
    /// <param name="stoppingDistance">Distance from the end of the path at which the figure stops, in world units. Applied to the agent
    /// immediately, even if the state is never entered. The same applies to <paramref name="loopPath"/>.</param>
    public FollowPathState(AiAgent agent, float stoppingDistance, bool loopPath, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null) : base(agent, doRun, doOnComplete, doAlways)
    {
        agent.stoppingDistance = stoppingDistance;
        agent.LoopPath = loopPath;
    }

    // A seated figure can also follow a path.
    internal override bool CanBegin(MobbiTottle tottle) => true;

    protected override void HandleEnter()
    {
        StartAgent(AiAgent.SteeringBehavior.FollowPath);
        agent.Setup();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        agent.UpdateBehavior();
        bool hasPath = agent.Path.Count > 0;
        bool isAtEnd = hasPath && !agent.LoopPath && IsWithin(agent.stoppingDistance, agent.Path[^1].Position);
        if (!hasPath || isAtEnd) Complete();
    }

    protected override void HandleExit()
    {
        agent.Teardown();
        base.HandleExit();
    }
}
