namespace Mobbi.OnTheRoad;

/// <summary>One of the two campers. Campers play the guitar when they receive it, and sleep only in their own place in the bed.</summary>
public sealed class StopForTheNightTottle : MobbiTottle
{
    /// <summary>Z coordinate of a dragged camper, in front of the fire and the bed.</summary>
    const float DragZ = -1.4f;

    /// <summary>Attach point of the camper's seat in the car.</summary>
    public AttachPoint carAttachPoint = null!;

    /// <summary>Attach point of the camper's place in the bed.</summary>
    public AttachPoint bedAttachPoint = null!;

    public PropHoldPoint guitarHoldPoint = null!;

    public StopForTheNightTottleId tottleId;

    /// <summary>Name of the music that the camper plays on the guitar.</summary>
    public string song = "";

    /// <summary>AI agent that steers the camper around obstacles.</summary>
    public SteeredAiAgent agent = null!;

    public enum StopForTheNightTottleId { None, Dulva, Lorvo }

    /// <summary>Raised when the camper starts to play the guitar.</summary>
    public event Action<StopForTheNightTottle>? OnGuitarStart;

    /// <summary>Raised when the camper stops playing the guitar.</summary>
    public event Action<StopForTheNightTottle>? OnGuitarStop;

    /// <summary>Whether the camper is idle and has free hands.</summary>
    public bool IsFree => IsIdle && !IsHoldingProp && !IsDragging && !IsBusy && !IsInCar;

    public bool IsInCar => AttachPoint == carAttachPoint;

    /// <summary>Returns the camper's hold point for a prop, such as one hand or both hands.</summary>
    public PropHoldPoint GetHoldPoint(StopForTheNightProp prop) => prop.PropName switch
    {
        StopForTheNightProp.SFTNPropName.Guitar => guitarHoldPoint,
        StopForTheNightProp.SFTNPropName.Mug => Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>(),
        _ => Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>(),
    };

    /// <summary>Whether the camper can hold a prop now. The camper Dulva cannot hold the guitar while sitting.</summary>
    public override bool CanHoldProp(BaseProp prop)
    {
        bool lacksRoomForGuitar = tottleId == StopForTheNightTottleId.Dulva && IsSitting && IsPlayableGuitar(prop);
        return !lacksRoomForGuitar && base.CanHoldProp(prop);
    }

    public override bool CanEnterState(ITottleState? state) =>
        state is FallingAsleepState ? IsSitting && !IsHoldingProp : base.CanEnterState(state);

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        if (IsPlayableGuitar(prop)) OnGuitarStart?.Invoke(this);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        if (IsPlayableGuitar(prop)) OnGuitarStop?.Invoke(this);
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, DragZ));

    protected override void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new RefilledMugHolder());
        base.AddPropHolderComponents();
    }

    /// <summary>Called when the player drops the camper. In their own place in the bed, the camper falls asleep.</summary>
    protected override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (AttachPoint == bedAttachPoint) WhenIdle(FallAsleep);
    }

    /// <summary>Makes the camper fall asleep. Has no effect unless the camper is in their own place in the bed.</summary>
    public void FallAsleep()
    {
        if (AttachPoint == bedAttachPoint) TrySetState(new FallingAsleepState());
    }

    // The guitar has this component only from its unpacking to the departure.
    static bool IsPlayableGuitar(IAttachable prop) => prop.TryGetComponent<Guitar>(out _);
}
