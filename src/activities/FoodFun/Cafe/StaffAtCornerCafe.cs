namespace Mobbi.FoodFun;

/// <summary>Base class for the café's baker and waiter. A tap interrupts their current job and starts the next one.</summary>
public abstract class StaffAtCornerCafe : CafeHuman, ITimeOutHandler
{
    /// <summary>Distance at which the character opens an approached station, in units.</summary>
    const float OpeningDistance = 1;

    /// <summary>Station that will open when the character comes near. Null if it is already open or does not open on approach.</summary>
    KitchenStation? approachedStation;

    /// <summary>Whether the character is idle: not being dragged, without a destination, and with no animation in progress.</summary>
    public bool IsAtRest => destinationStation is null && IsIdle() && !isDragged;

    /// <summary>Whether the character is performing an action that taps must not interrupt, such as lifting an item.</summary>
    protected virtual bool IsOccupied => IsLifting;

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

    /// <summary>Starts the character's next job, just like a tap.</summary>
    public void StartNextActivity()
    {
        if (!CanWalk() || IsOccupied) return;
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
