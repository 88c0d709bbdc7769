namespace Mobbi.FireRescue;

/// <summary>
/// Leads the rescuer through a training level: reacts to touches on the figures and ladders, and to the checkpoints that he reaches.
/// </summary>
sealed class RescuerGuide(RT_SceneController training)
{
    readonly FireDrill fireDrill = new(training);

    RescuerRoute Route => training.Route;

    RT_Rescuer Rescuer => training.Rescuer;

    RT_Level Level => training.Level;

    public void Subscribe(RT_Rescuer figure)
    {
        figure.OnDragUpdate += HandleDragUpdateRescuer;
        figure.OnTap += HandleTapRescuer;
        figure.OnAttached += HandleAttachRescuer;
        figure.OnDetached += HandleDetachRescuer;
    }

    public void Unsubscribe(RT_Rescuer figure)
    {
        figure.OnDragUpdate -= HandleDragUpdateRescuer;
        figure.OnTap -= HandleTapRescuer;
        figure.OnAttached -= HandleAttachRescuer;
        figure.OnDetached -= HandleDetachRescuer;
    }

    /// <summary>Called when the player taps the volunteer: completes the level if the rescuer has reached the volunteer.</summary>
    public void HandleTapVolunteer(ITouchable touchable)
    {
        if (!training.IsRescuerReady) return;
        training.ResetTimeout();
        if (Rescuer.AttachPoint == Level.rescuePoint) training.FinishLevel();
        else Route.Continue();
    }

    /// <summary>Called when the player taps a ladder: makes the rescuer climb it if he can.</summary>
    public void HandleTapLadder(RT_Ladder ladder, MobbiTouchInputType type)
    {
        training.ResetTimeout();
        if (!training.IsRescuerReady || !Route.TryTake(ladder)) ladder.PlayRattle();
    }

    void HandleTapRescuer(ITouchable touchable) => ContinueRoute();

    void ContinueRoute()
    {
        training.ResetTimeout();
        if (training.IsRescuerReady) Route.Continue();
    }

    void HandleDragUpdateRescuer(ITouchable touchable, PointerEvent pointer) => Route.FollowDrag(pointer);

    void HandleAttachRescuer(IAttachable attachable, AttachPoint point)
    {
        training.ResetTimeout();
        Route.Reach(point);
        if (point == Level.extinguishPoint && !Level.fire.IsExtinguishing) ExtinguishFire(Level.fire);
        else if (point == Level.rescuePoint) training.FinishLevel();
    }

    void HandleDetachRescuer(IAttachable attachable, AttachPoint point)
    {
        training.ResetTimeout();
        Route.Leave(point);
    }

    void ExtinguishFire(RT_Fire fire) => fireDrill.Extinguish(fire, onFireOut: () =>
    {
        Route.PassFire(fire);
        ContinueRoute();
    });
}
