namespace Mobbi.FoodFun;

/// <summary>Base class for the baker and the waiter of the café. A tap ends their current job and starts the next one.</summary>
public abstract class StaffAtCornerCafe : CafeHuman, ITimeOutHandler
{
    /// <summary>Distance from a station at which the character opens it, in units.</summary>
    const float OpeningDistance = 1;

    /// <summary>
    /// Station that opens when the character comes near, or null if it has already opened or does not open on approach.
    /// </summary>
    KitchenStation? approachedStation;

    /// <summary>Whether the character is idle: not dragged, without a destination, and without an animation in progress.</summary>
    public bool IsAtRest => destinationStation is null && IsIdle() && !isDragged;

    public override bool CanBeDragged => !IsLifting;

    public void HandleTimeOut()
    {
        if (IsAtRest) WaveAtCamera();
    }

    public virtual void NextActivity() => Cafe.ResetTimeout();

    public void GoToActivity(KitchenStation station)
    {
        approachedStation = station.OpensOnApproach ? station : null;
        GoToStation(station);
    }

    /// <summary>Starts the character's next job, as a tap does.</summary>
    public void StartNextActivity()
    {
        if (!CanWalk() || IsLifting) return;
        taskGeneration.Cancel();
        NextActivity();
    }

    public override void OnTap(PointerEvent eventData)
    {
        Sound.Restart("pop", Transform);
        StartNextActivity();
    }

    public override void Land()
    {
        if (isHoldingItem)
        {
            StartNextActivity();
            return;
        }
        base.Land();
        ContinueAfterPause(StartNextActivity);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (approachedStation is { } station && station == destinationStation && IsNear(station)) OpenOnApproach(station);
    }

    bool IsNear(KitchenStation station) =>
        Vector3.DistanceSquared(Transform.Position, station.StandingPlace.Position) < OpeningDistance * OpeningDistance;

    void OpenOnApproach(KitchenStation station)
    {
        station.DragItemHoveredOver();
        approachedStation = null;
    }
}
