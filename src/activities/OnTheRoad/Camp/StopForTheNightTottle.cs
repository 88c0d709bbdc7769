namespace Mobbi.OnTheRoad;

/// <summary>One of the two campers. They sleep only in their own beds, and whoever has the guitar plays it.</summary>
public sealed class StopForTheNightTottle : MobbiTottle
{
    /// <summary>The z at which fingers carry them: before the fire and the bed, so that nobody stands in either.</summary>
    const float DragZ = -1.4f;

    /// <summary>The seat in the car, and the place in bed.⧉2</summary>
    public AttachPoint carAttachPoint = null!;
    public AttachPoint bedAttachPoint = null!;

    public PropHoldPoint guitarHoldPoint = null!;

    public StopForTheNightTottleId tottleId;

    /// <summary>What is heard when this one plays.</summary>
    public string song = "";

    public SteeredAiAgent agent = null!;

    public enum StopForTheNightTottleId { None, Dulva, Lorvo }

    public event Action<StopForTheNightTottle>? OnGuitarStart, OnGuitarStop;

    /// <summary>Stands or sits about with free hands.</summary>
    public bool IsFree => IsIdle && !IsHoldingProp && !IsDragging && !IsBusy && !IsInCar;

    public bool IsInCar => AttachPoint == carAttachPoint;

    public PropHoldPoint GetHoldPoint(StopForTheNightProp prop) => prop.PropName switch
    {
        StopForTheNightProp.SFTNPropName.Guitar => guitarHoldPoint,
        StopForTheNightProp.SFTNPropName.Mug => Object.Require(Hold.RightHand).Require<PropHoldPoint>(),
        _ => Object.Require(Hold.BothHands).Require<PropHoldPoint>(),
    };

    /// <summary>Dulva needs room for the guitar: she plays it standing.</summary>
    public override bool CanHoldProp(BaseProp prop) =>
        !(tottleId == StopForTheNightTottleId.Dulva && IsSitting && prop is StopForTheNightGuitar) && base.CanHoldProp(prop);

    public override bool CanEnterState(ITottleState? state) =>
        state is FallingAsleepState ? IsSitting && !IsHoldingProp : base.CanEnterState(state);

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        if (prop.TryGetComponent<Guitar>(out _)) OnGuitarStart?.Invoke(this);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        if (prop.TryGetComponent<Guitar>(out _)) OnGuitarStop?.Invoke(this);
    }

    protected override Plane CreateDraggingPlane() => DragPlane.Through(new(0, 0, DragZ));

    protected override void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new RefilledMugHolder());
        base.AddPropHolderComponents();
    }

    /// <summary>Put into the own bed, it needs no telling.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (AttachPoint == bedAttachPoint) WhenIdle(FallAsleep);
    }

    public void FallAsleep()
    {
        if (AttachPoint == bedAttachPoint) TrySetState(new FallingAsleepState());
    }
}
