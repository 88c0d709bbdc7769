using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>Walks from one point of its agent's path to the next, to the last one or for ever.</summary>
public class FollowPathState : AgentState
{
    /// <param name="stoppingDistance">The agent keeps it, and the next one, whether the figure ever sets out or not.</param>
    /// <inheritdoc cref="WalkingState"/>
    public FollowPathState(AiAgent agent, float stoppingDistance, bool loopPath, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null) : base(agent, doRun, doOnComplete, doAlways)
    {
        agent.stoppingDistance = stoppingDistance;
        agent.LoopPath = loopPath;
    }

    protected override void HandleEnter()
    {
        StartAgent(AiAgent.SteeringBehavior.FollowPath);
        agent.Setup();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        agent.UpdateBehavior();
        if (agent.Path is not [.., var last] || !agent.LoopPath && IsWithin(agent.stoppingDistance, last.Position)) Complete();
    }

    protected override void HandleExit()
    {
        agent.Teardown();
        StopAgent();
        RunCallbacks();
    }
}
