namespace Mobbi.OnTheRoad;

/// <summary>Somebody on the road: in the car, at its stops, or behind a counter.</summary>
public sealed class RoadFig : MobbiTottle
{
    PropHoldPoint? holdPoint;

    /// <summary>The hand for food.</summary>
    public PropHoldPoint HoldPoint => holdPoint ??= Object.Require(Hold.RightHand).Require<PropHoldPoint>();

    /// <summary>Only those who have got off to eat take anything.</summary>
    public bool ShouldAllowPropHolding { get; set; }

    public override bool IsAvailableToHoldProp => base.IsAvailableToHoldProp && ShouldAllowPropHolding;

    /// <summary>Once it sits in the car it stays there until that stops, and a finger on it means the car.</summary>
    public void AddToCar()
    {
        touchInput.CancelDrag();
        touchInput.IsEnabled = false;
    }

    public void RemoveFromCar() => touchInput.IsEnabled = true;

    public bool NeedToPee(Action? doOnComplete = null) => TrySetState(new NeedToPeeState(new IdleState(), doOnComplete));

    public void StandUp() => animator.IsSitting = false;

    /// <summary>Gets off whatever it sits on, and stands at a spot.</summary>
    public void DismountTo(Transform target)
    {
        Detach();
        Transform.Position = target.Position with { Y = groundLevel };
        StandUp();
    }

    /// <summary>What it holds flies off to the left, out of the picture.</summary>
    public void ThrowHeldItems()
    {
        foreach (var prop in HeldProps.OfType<BaseProp>())
        {
            prop.SetOriginPoint(null);
            prop.SetOrigin(Camera.For(this).LeftEdge(prop.Transform.Position, beyond: 1), default);
            prop.Release();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (CurrentState is not null) SetInitialState();
    }
}
