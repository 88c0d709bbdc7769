using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>State in which an <see cref="AiAgent"/> moves a figure to a static or moving target.</summary>
public class SeekState : AgentState
{
    readonly Transform seekTarget;
    readonly Func<bool>? cancelCondition;

    /// <summary>Creates a state in which an agent moves the figure to a target.</summary>
    /// <param name="stoppingDistance">Applied to the agent immediately, even if the state is never entered.</param>
    /// <param name="cancelCondition">Checked every frame. Once it returns true, the figure stops.</param>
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
        base.HandleExit();
        agent.Teardown();
    }
}
