namespace Mobbi.SummerAdventure;

/// <summary>An animal that hides at one of its places until a finger finds it.</summary>
sealed class WO_Hider : MobbiTottle
{
    const float WaveLookTime = 2;

    /// <summary>Where it may hide.</summary>
    public List<WO_HidingSpot> hidePoints = [];

    Transform? originalParent;
    Vector3 originalPosition;
    Quaternion originalRotation;

    public event Action<WO_Hider>? OnReveal;

    /// <summary>Nobody has found it yet. That stays so while it waves from its place, and no finger drags it from there.</summary>
    public bool IsHidden
    {
        get;
        private set
        {
            field = value;
            IsDraggable = !value;
        }
    }

    WO_HidingSpot? AvailableHidePoint => hidePoints.FindAll(static spot => spot.IsAvailable).RandomElement();

    /// <summary>Covers all its places, so that none of them tells where it is. Where it is now is its home.</summary>
    public void Setup()
    {
        if (originalParent is null)
            (originalParent, originalPosition, originalRotation) = (Transform.Parent, Transform.Position, Transform.Rotation);
        foreach (var spot in hidePoints) spot.blind?.TryObscure();
    }

    /// <returns>False if no place is free; then it stays in sight, and counts as found.</returns>
    public bool TryHide()
    {
        if (AvailableHidePoint is not { } spot) return false;
        AttachToPoint(spot);
        IsHidden = TrySetState(new WO_HideState());
        return IsHidden;
    }

    public bool TryReveal()
    {
        if (!TrySetState(new WO_RevealState(new IdleState()))) return false;
        IsHidden = false;
        OnReveal?.Invoke(this);
        return true;
    }

    /// <summary>Whoever has been found is glad about each further tap.</summary>
    public bool TryReact()
    {
        if (IsHidden) return false;
        Celebrate();
        return true;
    }

    /// <summary>Nothing happens if it has never hidden.</summary>
    public void GoHome()
    {
        if (originalParent is null) return;
        IsHidden = false;
        Rest();
        Transform.SetParent(originalParent, keepWorld: true);
        Transform.SetPose(originalPosition, originalRotation);
    }

    public override bool WaveAt(Transform? target)
    {
        if ((target.OrNull() ?? Camera.For(this).Transform) is { } friend) SetTemporaryObjectOfInterest(friend, WaveLookTime, true);
        ITottleState next = IsHidden ? new WO_HideState() : new IdleState();
        return TrySetState(IsSitting ? new SittingWavingState(next) : new WavingState(next));
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        WO_HideState or WavingState => true,
        WO_RevealState => IsHidden,
        IdleState => !IsHidden,
        _ => base.CanEnterState(state),
    };
}
