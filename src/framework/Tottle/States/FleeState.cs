using Mobbi.Tottle.AI;

namespace Mobbi.Tottle.States;

/// <summary>Gets away from something until it is far enough.</summary>
/// <inheritdoc cref="WalkingState"/>
public class FleeState(Transform fleeTarget, AiAgent agent, float safeDistance = 1, bool doRun = false, Action? doOnComplete = null,
    Action? doAlways = null) : AgentState(agent, doRun, doOnComplete, doAlways)
{
    /// <summary>It gets no nearer to the edge of the picture: beside that no finger could reach it.</summary>
    const float ScreenMargin = .5f;

    /// <summary>Where the threat is, on the ground.</summary>
    public Vector3 Target => fleeTarget.Position with { Y = tottle.groundLevel };

    bool IsSafe => Vector3.Distance(Target, tottle.Transform.Position) >= safeDistance || IsCornered;

    // At the edge, with the threat on the other side.
    bool IsCornered
    {
        get
        {
            var position = tottle.Transform.Position;
            float back = Camera.For(tottle).ClampToView(position, ScreenMargin).X - position.X;
            return back * (Target.X - position.X) > 0;
        }
    }

    protected override void HandleEnter()
    {
        if (IsSafe)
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
        if (IsSafe) Complete();
    }

    protected override void HandleExit()
    {
        agent.Teardown();
        agent.FleeTarget = null;
        StopAgent();
        RunCallbacks();
    }
}
