namespace Mobbi.MarketFair;

/// <summary>Figure at the harvest fair, who can carry seeds and vegetables, and wave while driving the tractor.</summary>
public class MarketFairTottle : CarryingTottle
{
    const float LookSeconds = 2;

    /// <summary>Hold point for carried objects. If null when the figure is created, the one for both hands is used.</summary>
    public PropHoldPoint? holdPoint;

    public MarketFairTottle() => carriesOverhead = false;

    public PropHoldPoint HoldPoint => holdPoint!;

    /// <summary>Object that the figure is holding, or null.</summary>
    public BaseProp? Held => HoldPoint.Attached as BaseProp;

    public override bool CanEnterState(ITottleState? state) => state is RightHandSittingWavingState
        ? IsIdle && IsSitting && !IsHoldingProp && !IsDragging
        : base.CanEnterState(state);

    /// <summary>
    /// Makes the driving figure wave with its right hand, and keep the left hand on the wheel. Returns false if the figure cannot wave now.
    /// </summary>
    /// <param name="waveAtTarget">Target to wave and look at, or null for the camera.</param>
    public bool WaveAtWhileDriving(Transform? waveAtTarget = null)
    {
        var target = waveAtTarget ?? Camera.GetCameraOf(this).Transform;
        SetTemporaryObjectOfInterest(target, LookSeconds, overrideCurrent: true);
        return TrySetState(new RightHandSittingWavingState(new IdleState()));
    }

    /// <summary>Cancels any drag and puts the figure on the ground.</summary>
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

    /// <summary>Resets the figure to its initial state whenever it is activated.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetInitialState();
    }
}
