namespace Mobbi.FireRescue;

/// <summary>Ladder between two floors of the training tower. The rescuer climbs it when it is tapped.</summary>
sealed class RT_Ladder : Component
{
    public RT_CheckPoint bottom = null!;
    public RT_CheckPoint top = null!;
    public List<RT_CheckPoint> rungs = [];

    MobbiTouchInput touchInput = null!;

    public event Action<RT_Ladder, MobbiTouchInputType>? OnHandleTouch;

    /// <summary>Returns the rescuer if he is on the ladder or at either end, or else null.</summary>
    public RT_Rescuer? GetFig() =>
        (bottom.Attached ?? top.Attached ?? rungs.Find(static rung => rung.Attached is not null)?.Attached) as RT_Rescuer;

    public bool IsOnRung(MobbiTottle figure) => rungs.Exists(rung => rung.IsOccupiedBy(figure));

    public bool IsAtBottomOfLadder(MobbiTottle figure) => bottom.IsOccupiedBy(figure);

    public bool IsAtTopOfLadder(MobbiTottle figure) => top.IsOccupiedBy(figure);

    public bool IsOnLadder(MobbiTottle figure) => IsAtTopOfLadder(figure) || IsAtBottomOfLadder(figure) || IsOnRung(figure);

    public bool IsLadderPoint(AttachPoint point) => point == top || point == bottom || rungs.Exists(rung => rung == point);

    /// <summary>Makes the rescuer climb to the top of the ladder.</summary>
    /// <returns>False if the rescuer cannot climb at the moment, or is neither on the ladder nor at its foot.</returns>
    public bool ClimbUp() => Climb(bottom, top);

    /// <summary>Makes the rescuer climb down to the foot of the ladder.</summary>
    /// <returns>False if the rescuer cannot climb at the moment, or is neither on the ladder nor at its top.</returns>
    public bool ClimbDown() => Climb(top, bottom);

    /// <summary>Rattles the ladder to show that the rescuer cannot use it at the moment.</summary>
    public void PlayRattle()
    {
        Sound.Restart("sfx_wood_knock", Transform);
        Transform.PunchRotation(new(0, 0, 1.5f), seconds: .5f);
    }

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    bool Climb(RT_CheckPoint from, RT_CheckPoint to)
    {
        if (GetFig() is not { } rescuer) return false;
        bool canClimb = from.IsOccupiedBy(rescuer) || IsOnRung(rescuer);
        return canClimb && rescuer.Climb(to);
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) OnHandleTouch?.Invoke(this, type);
    }
}
