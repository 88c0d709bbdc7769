using Mobbi.Tottle.AI;

namespace Mobbi.Test;

/// <summary>Kid moved by a steering agent. Steering pauses while the player drags the kid, and resumes once the kid has stood up.</summary>
public sealed class SteeredKid : Human
{
    public SteeredAiAgent agent = null!;

    bool isInteracting;
    Coroutine? waitingForIdle;

    public void StartAgentBehavior()
    {
        CurrentWalkSpeed = 2;
        agent.ResetVelocityAndPosition(Transform.Forward * .25f, Transform.Position);
        isInteracting = false;
    }

    public override void Land()
    {
        base.Land();
        WalkOnWhenIdle();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        StartAgentBehavior();
        // Starts the animation at a random phase, so that the children do not walk in step.
        animator!.Play("Walk", startProgress: GameRandom.NextValue);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isInteracting) agent.UpdateBehavior();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        waitingForIdle?.Stop();
        isInteracting = true;
    }

    protected override void HandleOnDragEnd(PointerEvent eventData) => WalkOnWhenIdle();

    void WalkOnWhenIdle()
    {
        waitingForIdle?.Stop();
        waitingForIdle = RunCoroutine(WaitForIdleCoroutine(StartAgentBehavior));
    }
}
