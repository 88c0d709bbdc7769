namespace Mobbi.OnTheRoad;

/// <summary>Figure on the road trip: a traveller, another driver or a seller.</summary>
public sealed class RoadFig : MobbiTottle
{
    PropHoldPoint? holdPoint;

    /// <summary>Hold point for food, in the figure's right hand.</summary>
    public PropHoldPoint HoldPoint => holdPoint ??= Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>();

    /// <summary>Whether the figure can hold food. True only for travellers at a stop with food.</summary>
    public bool ShouldAllowPropHolding { get; set; }

    public override bool IsAvailableToHoldProp => base.IsAvailableToHoldProp && ShouldAllowPropHolding;

    /// <summary>
    /// Disables touches on the figure, so that the car receives them instead. Called when the figure has taken a seat in the car.
    /// </summary>
    public void AddToCar()
    {
        touchInput.CancelDrag();
        touchInput.IsEnabled = false;
    }

    /// <summary>Enables touches on the figure again. Called when the figure leaves the car.</summary>
    public void RemoveFromCar() => touchInput.IsEnabled = true;

    /// <summary>Makes the figure hop on the spot, in need of the toilet. Returns false if the figure is busy.</summary>
    /// <param name="doOnComplete">Called when the hopping ends.</param>
    public bool NeedToPee(Action? doOnComplete = null) => TrySetState(new NeedToPeeState(new IdleState(), doOnComplete));

    public void StandUp() => animator.IsSitting = false;

    /// <summary>Makes the figure leave the seat, and places the figure at a target on the ground.</summary>
    public void DismountTo(Transform target)
    {
        Detach();
        Transform.Position = target.Position with { Y = groundLevel };
        StandUp();
    }

    /// <summary>Throws all props that the figure is holding off the left edge of the screen.</summary>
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
