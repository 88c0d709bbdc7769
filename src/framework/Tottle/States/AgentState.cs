using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>Base class for states in which an <see cref="AiAgent"/> moves the figure.</summary>
public abstract class AgentState(AiAgent agent, bool doRun, Action? doOnComplete, Action? doAlways)
    : WalkingState(doRun, doOnComplete, doAlways)
{
    protected AiAgent agent { get; } = agent;

    protected override void HandleExit()
    {
        StopAgent();
        RunCallbacks();
    }

    protected void StartAgent(AiAgent.SteeringBehavior behavior)
    {
        agent.ResetVelocityAndPosition(Vector3.Zero, tottle.Transform.Position);
        agent.Behavior = behavior;
        agent.MaxSpeed = speed;
        StartWalking();
    }

    protected void StopAgent()
    {
        agent.Behavior = AiAgent.SteeringBehavior.None;
        tottle.ResetNeck();
        StopWalking();
    }
}
