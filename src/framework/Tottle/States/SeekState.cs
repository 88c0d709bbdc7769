using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure walks or runs to a static or moving target, steered by an <see cref="AiAgent"/>.</summary>
public class SeekState : AgentState
{
    readonly Transform seekTarget;
    readonly Func<bool>? cancelCondition;

    /// <summary>Creates a state in which the agent steers the figure to a target.</summary>
    /// <param name="stoppingDistance">Distance from the target at which the figure stops, in units. Set on the agent immediately, even if
    /// the state is never entered.</param>
    /// <param name="cancelCondition">Checked every frame. The figure stops as soon as it returns true.</param>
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
