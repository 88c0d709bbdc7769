namespace Mobbi.OnTheRoad;

/// <summary>Component for a person on the road trip: a traveller, another driver or a seller.</summary>
public sealed class RoadFig : MobbiTottle
{
    PropHoldPoint? holdPoint;

    /// <summary>Hold point in the person's right hand, for food.</summary>
    public PropHoldPoint HoldPoint => holdPoint ??= Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>();

    /// <summary>Whether the person can hold food. Only true for travellers at a stop with food.</summary>
    public bool ShouldAllowPropHolding { get; set; }

    public override bool IsAvailableToHoldProp => base.IsAvailableToHoldProp && ShouldAllowPropHolding;

    /// <summary>
    /// Called when the person has taken a seat in the car: disables touches on the person, so that the car receives them instead.
    /// </summary>
    public void AddToCar()
    {
        touchInput.CancelDrag();
        touchInput.IsEnabled = false;
    }

    /// <summary>Called when the person leaves the car: enables touches on the person again.</summary>
    public void RemoveFromCar() => touchInput.IsEnabled = true;

    /// <summary>Makes the person hop on the spot, in need of a toilet. Returns false if the person is busy.</summary>
    /// <param name="doOnComplete">Called when the hopping ends.</param>
    public bool NeedToPee(Action? doOnComplete = null) => TrySetState(new NeedToPeeState(new IdleState(), doOnComplete));

    public void StandUp() => animator.IsSitting = false;

    /// <summary>Detaches the person from the seat and places the person at a target on the ground.</summary>
    public void DismountTo(Transform target)
    {
        Detach();
        Transform.Position = target.Position with { Y = groundLevel };
        StandUp();
    }

    /// <summary>Throws all items that the person holds off the left edge of the screen.</summary>
    public void ThrowHeldItems()
    {
        foreach (var prop in HeldProps.OfType<BaseProp>())
        {
            prop.SetOriginOffscreen();
            prop.Release();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (CurrentState is not null) SetInitialState();
    }
}
