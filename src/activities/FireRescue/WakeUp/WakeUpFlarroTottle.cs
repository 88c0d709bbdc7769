namespace Mobbi.FireRescue;

/// <summary>
/// Firefighter who sits on the fire station's stool. During an alarm, he grabs the fire extinguisher and runs around the upper floor
/// spraying foam.
/// </summary>
sealed class WakeUpFlarroTottle : WakeUpFig
{
    const float StartDelay = .1f;
    const float HopSeconds = .3f;

    // Z position of the free floor in front of the firefighter's stool.
    const float AisleZ = 6.5f;

    const float ExtinguisherStoppingDistance = 1.25f;

    public WakeUpFireExtinguisher fireExtinguisher = null!;
    public PropHoldPoint rightArm = null!;

    public override void CalmDown()
    {
        ReleaseFireExtinguisher();
        base.CalmDown();
    }

    public void GrabFireExtinguisher()
    {
        fireExtinguisher.Detach();
        fireExtinguisher.AttachToPoint(rightArm);
        fireExtinguisher.TurnOn();
        fireExtinguisher.IsTouchable = false;
    }

    public void ReleaseFireExtinguisher()
    {
        fireExtinguisher.Release();
        fireExtinguisher.TurnOff();
        fireExtinguisher.IsTouchable = true;
    }

    protected override IEnumerator<Wait> FreakOutUpstairs(FigureTask task)
    {
        yield return Wait.Seconds(StartDelay);
        yield return HopTo(task, new(Transform.Position.X, UpperLevelGroundY, AisleZ), HopSeconds, height: 1);
        var holder = fireExtinguisher.originAttachPoint.Transform;
        if (!fireExtinguisher.IsHeld) yield return task.Seek(holder, ExtinguisherStoppingDistance, doRun: true);
        GrabFireExtinguisher();
        yield return task.Step(_ => FollowPath(loop: true, stoppingDistance: 1, doRun: true));
    }
}
