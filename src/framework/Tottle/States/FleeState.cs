using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure flees from a target until it is at a safe distance.</summary>
/// <inheritdoc cref="WalkingState"/>
public class FleeState(Transform fleeTarget, AiAgent agent, float safeDistance = 1, bool doRun = false, Action? doOnComplete = null,
    Action? doAlways = null) : AgentState(agent, doRun, doOnComplete, doAlways)
{
    /// <summary>
    /// Minimum distance between the fleeing figure and the left and right edges of the screen, in world units. Keeps the figure within the
    /// player's reach.
    /// </summary>
    const float ScreenMargin = .5f;

    /// <summary>Position that the figure flees from, projected onto the ground.</summary>
    public Vector3 Target => fleeTarget.Position with { Y = tottle.groundLevel };

    bool HasFinishedFleeing => Vector3.Distance(Target, tottle.Transform.Position) >= safeDistance || IsCornered;

    // Whether the figure is at the edge of the screen and cannot move farther away from the target.
    bool IsCornered
    {
        get
        {
            var position = tottle.Transform.Position;
            float offsetToScreen = Camera.GetCameraOf(tottle).ClampToView(position, ScreenMargin).X - position.X;
            float offsetToTarget = Target.X - position.X;
            bool areOnSameSide = offsetToScreen * offsetToTarget > 0;
            return areOnSameSide;
        }
    }

    protected override void HandleEnter()
    {
        if (HasFinishedFleeing)
        {
            Complete();
            return;
        }
        agent.FleeTarget = fleeTarget;
        agent.FleeDistance = safeDistance;
        StartAgent(AiAgent.SteeringBehavior.Flee);
        agent.Setup();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        agent.UpdateBehavior();
        if (HasFinishedFleeing) Complete();
    }

    protected override void HandleExit()
    {
        agent.Teardown();
        agent.FleeTarget = null;
        base.HandleExit();
    }
}
