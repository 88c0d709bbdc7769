namespace Mobbi.FoodFun;

/// <summary>Baker or waiter. Each tap ends what they were doing and sends them to their next job.</summary>
public abstract class StaffAtCornerCafe : CafeHuman, ITimeOutHandler
{
    /// <summary>The station that is still to hear that somebody comes near.</summary>
    KitchenStation? approached;

    /// <summary>Neither on the way anywhere nor in the middle of a movement.</summary>
    public bool IsAtRest => destinationStation is null && IsIdle() && !isDragged;

    public override bool CanBeDragged => !IsLifting;

    public void HandleTimeOut()
    {
        if (IsAtRest) WaveAtCamera();
    }

    public virtual void NextActivity() => Cafe.ResetTimeout();

    public void GoToActivity(KitchenStation station)
    {
        approached = station is Mixer ? null : station;
        GoToStation(station);
    }

    /// <summary>The same as a tap.</summary>
    public void SimulateTap()
    {
        if (!CanWalk() || IsLifting) return;
        tasks.Cancel();
        NextActivity();
    }

    public override void OnTap(PointerEvent eventData)
    {
        Sound.Restart("pop", Transform);
        SimulateTap();
    }

    public override void Land()
    {
        if (isHoldingItem)
        {
            SimulateTap();
            return;
        }
        base.Land();
        ContinueAfterPause(SimulateTap);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (approached is null || approached != destinationStation
            || Vector3.DistanceSquared(Transform.Position, approached.StandingPlace.Position) >= 1) return;
        approached.DragItemHoveredOver();
        approached = null;
    }
}
