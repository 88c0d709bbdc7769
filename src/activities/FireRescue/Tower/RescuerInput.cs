namespace Mobbi.FireRescue;

/// <summary>
/// Handles touch input on the rescuer, the volunteer and the ladders in a rescue training level, and the rescuer's arrival at checkpoints.
/// </summary>
sealed class RescuerInput(RT_SceneController controller)
{
    readonly FireExtinguishing fireExtinguishing = new(controller);

    RescuerRoute Route => controller.Route;

    RT_Rescuer Rescuer => controller.Rescuer;

    RT_Level Level => controller.Level;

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

    /// <summary>
    /// Handles a tap on the volunteer. Completes the level if the rescuer has reached the volunteer, or else sends the rescuer onwards.
    /// </summary>
    public void HandleTapVolunteer(ITouchable touchable)
    {
        if (!controller.IsRescuerReady) return;
        controller.ResetTimeout();
        if (Rescuer.AttachPoint == Level.rescuePoint) controller.FinishLevel();
        else Route.Continue();
    }

    /// <summary>Handles a tap on a ladder. Makes the rescuer climb it or walk to it. If he can do neither, the ladder rattles.</summary>
    public void HandleTapLadder(RT_Ladder ladder, MobbiTouchInputType type)
    {
        controller.ResetTimeout();
        if (!controller.IsRescuerReady || !Route.TryUseLadder(ladder)) ladder.PlayRattle();
    }

    void HandleTapRescuer(ITouchable touchable) => ContinueRoute();

    void ContinueRoute()
    {
        controller.ResetTimeout();
        if (controller.IsRescuerReady) Route.Continue();
    }

    void HandleDragUpdateRescuer(ITouchable touchable, PointerEvent pointer) => Route.FollowDrag(pointer);

    void HandleAttachRescuer(IAttachable attachable, AttachPoint point)
    {
        controller.ResetTimeout();
        Route.ArriveAt(point);
        if (point == Level.extinguishPoint && !Level.fire.IsExtinguishing) ExtinguishFire(Level.fire);
        else if (point == Level.rescuePoint) controller.FinishLevel();
    }

    void HandleDetachRescuer(IAttachable attachable, AttachPoint point)
    {
        controller.ResetTimeout();
        Route.LeavePoint(point);
    }

    void ExtinguishFire(RT_Fire fire) => fireExtinguishing.Extinguish(fire, onFireOut: () =>
    {
        Route.OpenPathPastFire(fire);
        ContinueRoute();
    });
}
