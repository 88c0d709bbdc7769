namespace Mobbi.SummerAdventure;

/// <summary>Animal that hides at a random hiding spot until the player taps it.</summary>
sealed class WO_Hider : MobbiTottle
{
    const float WaveLookTime = 2;

    /// <summary>Hiding spots that the animal can choose from.</summary>
    public List<WO_HidingSpot> hidePoints = [];

    Transform? originalParent;
    Vector3 originalPosition;
    Quaternion originalRotation;

    /// <summary>Raised when the player finds the animal.</summary>
    public event Action<WO_Hider>? OnReveal;

    /// <summary>Whether the animal is hidden and still has to be found. It cannot be dragged meanwhile.</summary>
    public bool IsHidden { get; private set; }

    WO_HidingSpot? AvailableHidePoint => hidePoints.FindAll(static spot => spot.IsAvailable).RandomElement();

    /// <summary>
    /// Prepares a round: covers all hiding spots with their bushes and rocks, even those that stay empty. The first call also stores the
    /// animal's initial pose.
    /// </summary>
    public void Setup()
    {
        if (originalParent is null)
        {
            originalParent = Transform.Parent;
            originalPosition = Transform.Position;
            originalRotation = Transform.Rotation;
        }
        foreach (var spot in hidePoints) spot.blind?.TryObscure();
    }

    /// <summary>
    /// Hides the animal at a random free hiding spot. Returns false if there is none; the animal then stays visible and counts as found.
    /// </summary>
    public bool TryHide()
    {
        if (AvailableHidePoint is not { } spot) return false;
        AttachToPoint(spot);
        SetIsHidden(TrySetState(new WO_HideState()));
        return IsHidden;
    }

    /// <summary>Makes the animal jump out of its hiding spot. Returns false if it is not hidden.</summary>
    public bool TryReveal()
    {
        if (!TrySetState(new WO_RevealState(new IdleState()))) return false;
        SetIsHidden(false);
        OnReveal?.Invoke(this);
        return true;
    }

    /// <summary>Makes a found animal celebrate. Returns false if the animal is still hidden.</summary>
    public bool TryReact()
    {
        if (IsHidden) return false;
        Celebrate();
        return true;
    }

    /// <summary>Returns the animal to its initial pose and parent. Has no effect before the first <see cref="Setup"/>.</summary>
    public void ReturnToOriginalParent()
    {
        if (originalParent is null) return;
        SetIsHidden(false);
        ResetToIdle();
        Transform.SetParent(originalParent, keepWorld: true);
        Transform.SetPose(originalPosition, originalRotation);
    }

    public override bool WaveAt(Transform? target)
    {
        var friend = target.AliveOrNull() ?? Camera.GetCameraOf(this).Transform;
        SetTemporaryObjectOfInterest(friend, WaveLookTime, overrideCurrent: true);
        ITottleState nextState = IsHidden ? new WO_HideState() : new IdleState();
        return TrySetState(IsSitting ? new SittingWavingState(nextState) : new WavingState(nextState));
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        WO_HideState or WavingState => true,
        WO_RevealState => IsHidden,
        IdleState => !IsHidden,
        _ => base.CanEnterState(state),
    };

    void SetIsHidden(bool isHidden)
    {
        IsHidden = isHidden;
        IsDraggable = !isHidden;
    }
}
