namespace Mobbi.MarketFair;

/// <summary>Somebody at the fair: carries seeds and vegetables, and waves from the seat of the tractor.</summary>
public class MarketFairTottle : Carrier
{
    const float WaveLook = 2;

    /// <summary>The hands for whatever it carries. Without any, those before its belly.</summary>
    public PropHoldPoint? holdPoint;

    /// <summary>Unless a scene says otherwise, it carries things before the belly.</summary>
    public MarketFairTottle() => liftsHigh = false;

    public PropHoldPoint HoldPoint => holdPoint!;

    /// <summary>What it carries.</summary>
    public BaseProp? Held => HoldPoint.Attached as BaseProp;

    public override bool CanEnterState(ITottleState? state) => state is RightHandSittingWavingState
        ? IsIdle && IsSitting && !IsHoldingProp && !IsDragging
        : base.CanEnterState(state);

    /// <summary>Looks at somebody, and waves with the hand that does not steer. None is the viewer.</summary>
    public bool WaveAtWhileDriving(Transform? waveAtTarget = null)
    {
        if ((waveAtTarget ?? Camera.For(this).Transform) is { } friend) SetTemporaryObjectOfInterest(friend, WaveLook, true);
        return TrySetState(new RightHandSittingWavingState(new IdleState()));
    }

    /// <summary>No finger has it any more, and it stands on the ground.</summary>
    public void CancelDragging()
    {
        CancelDrag();
        Transform.Position = Transform.Position with { Y = 0 };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        holdPoint ??= Object.Require(Hold.BothHands).Require<PropHoldPoint>();
    }

    /// <summary>Whoever comes back on the scene has time again.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetInitialState();
    }
}
