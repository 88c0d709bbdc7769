namespace Mobbi.MarketFair;

/// <summary>Component for a figure at the fair, which can carry seeds and vegetables, and wave from the seat of the tractor.</summary>
public class MarketFairTottle : CarryingTottle
{
    const float LookSeconds = 2;

    /// <summary>Attach point for carried objects. If null, the attach point in front of the figure's body is used.</summary>
    public PropHoldPoint? holdPoint;

    public MarketFairTottle() => carriesOverhead = false;

    public PropHoldPoint HoldPoint => holdPoint!;

    /// <summary>Object that the figure carries, or null.</summary>
    public BaseProp? Held => HoldPoint.Attached as BaseProp;

    public override bool CanEnterState(ITottleState? state) => state is RightHandSittingWavingState
        ? IsIdle && IsSitting && !IsHoldingProp && !IsDragging
        : base.CanEnterState(state);

    /// <summary>Makes the figure wave with the right hand at a target, while the left hand steers.</summary>
    /// <param name="waveAtTarget">Target at which the figure looks. If null, the figure looks at the camera.</param>
    public bool WaveAtWhileDriving(Transform? waveAtTarget = null)
    {
        var target = waveAtTarget ?? Camera.GetCameraOf(this).Transform;
        SetTemporaryObjectOfInterest(target, LookSeconds, overrideCurrent: true);
        return TrySetState(new RightHandSittingWavingState(new IdleState()));
    }

    /// <summary>Cancels a drag by the player, and puts the figure on the ground.</summary>
    public void CancelDragging()
    {
        CancelDrag();
        Transform.Position = Transform.Position with { Y = 0 };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        holdPoint ??= Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
    }

    /// <summary>Resets the figure to its initial state. Called when it becomes active again.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetInitialState();
    }
}
