namespace Mobbi.Tottle.States;

/// <summary>State in which a figure walks straight to a target. Used for figures without an <see cref="AI.AiAgent"/>.</summary>
/// <param name="cancelCondition">Checked every frame. When it returns true, the figure stops and turns to the camera.</param>
/// <inheritdoc cref="WalkingState"/>
public class DefaultSeekState(Transform seekTarget, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
    Action? doAlways = null, Func<bool>? cancelCondition = null) : WalkingState(doRun, doOnComplete, doAlways)
{
    bool HasArrived => IsWithin(stoppingDistance, seekTarget.Position);

    protected override void HandleEnter()
    {
        if (HasArrived) Complete();
        else StartWalking();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        if (cancelCondition?.Invoke() == true)
        {
            returnState = CreateTurnToCameraState(tottle.IsHoldingProp);
            return;
        }
        Walk(deltaTime);
        if (HasArrived) Complete();
    }

    protected override void HandleExit()
    {
        StopWalking();
        RunCallbacks();
    }

    void Walk(float deltaTime)
    {
        Vector3 start = tottle.Transform.Position;
        Vector3 target = seekTarget.Position with { Y = tottle.groundLevel };
        var position = start.MoveToward(target, speed * deltaTime);
        var rotation = Angle.LookRotation((target - start).With(y: 0));
        tottle.Transform.SetPose(position, tottle.Transform.GetRotationTowards(rotation));
    }
}
