using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure wanders around at random for a limited time, steered by an <see cref="AiAgent"/>.</summary>
/// <param name="wanderDuration">Duration in seconds.</param>
/// <inheritdoc cref="WalkingState"/>
public class WanderState(AiAgent agent, float wanderDuration = 5, bool doRun = false, Action? doOnComplete = null, Action? doAlways = null)
    : AgentState(agent, doRun, doOnComplete, doAlways)
{
    float time;

    protected override void HandleEnter() => StartAgent(AiAgent.SteeringBehavior.Wander);

    protected override void HandleUpdate(float deltaTime)
    {
        agent.UpdateBehavior();
        time += deltaTime;
        if (time >= wanderDuration) Complete();
    }
}
