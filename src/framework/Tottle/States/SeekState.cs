using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>Goes to something, also when that moves.</summary>
public class SeekState : AgentState
{
    readonly Transform seekTarget;
    readonly Func<bool>? cancelCondition;

    /// <param name="stoppingDistance">The agent keeps it, whether the figure ever sets out or not.</param>
    /// <param name="cancelCondition">Once it holds, the figure gives up.</param>
    /// <inheritdoc cref="WalkingState"/>
    public SeekState(Transform seekTarget, AiAgent agent, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null, Func<bool>? cancelCondition = null) : base(agent, doRun, doOnComplete, doAlways)
    {
        this.seekTarget = seekTarget;
        this.cancelCondition = cancelCondition;
        agent.stoppingDistance = stoppingDistance;
    }

    bool HasArrived => IsWithin(agent.stoppingDistance, seekTarget.Position);

    protected override void HandleEnter()
    {
        if (HasArrived)
        {
            Complete();
            return;
        }
        agent.SeekTarget = seekTarget;
        StartAgent(AiAgent.SteeringBehavior.Seek);
        agent.Setup();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        if (cancelCondition?.Invoke() == true)
        {
            returnState = new IdleState();
            return;
        }
        agent.UpdateBehavior();
        if (HasArrived) Complete();
    }

    protected override void HandleExit()
    {
        agent.SeekTarget = null;
        StopAgent();
        RunCallbacks();
        agent.Teardown();
    }
}
