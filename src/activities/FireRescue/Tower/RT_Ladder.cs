namespace Mobbi.FireRescue;

/// <summary>Joins two floors. The rescuer climbs it when it is tapped.</summary>
sealed class RT_Ladder : Component
{
    public RT_CheckPoint bottom = null!;
    public RT_CheckPoint top = null!;
    public List<RT_CheckPoint> rungs = [];

    MobbiTouchInput touchInput = null!;

    public event Action<RT_Ladder, MobbiTouchInputType>? OnHandleTouch;

    /// <summary>The rescuer who is on it, at its foot or at its head.</summary>
    public RT_Rescuer? GetFig() =>
        (bottom.Attached ?? top.Attached ?? rungs.Find(static rung => rung.Attached is not null)?.Attached) as RT_Rescuer;

    public bool IsOnRung(MobbiTottle figure) => rungs.Exists(rung => rung.IsOccupiedBy(figure));

    public bool IsAtBottomOfLadder(MobbiTottle figure) => bottom.IsOccupiedBy(figure);

    public bool IsAtTopOfLadder(MobbiTottle figure) => top.IsOccupiedBy(figure);

    public bool IsOnLadder(MobbiTottle figure) => IsAtTopOfLadder(figure) || IsAtBottomOfLadder(figure) || IsOnRung(figure);

    public bool IsLadderPoint(AttachPoint point) => point == top || point == bottom || rungs.Exists(rung => rung == point);

    /// <returns>False if nobody is there who could.</returns>
    public bool ClimbUp() => Climb(bottom, top);

    /// <inheritdoc cref="ClimbUp"/>
    public bool ClimbDown() => Climb(top, bottom);

    /// <summary>The rescuer is busy, or on another floor.</summary>
    public void Rattle()
    {
        Sound.Restart("sfx_wood_knock", Transform);
        Transform.PunchRotation(new(0, 0, 1.5f), .5f);
    }

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnPlainTouch += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    bool Climb(RT_CheckPoint from, RT_CheckPoint to) =>
        GetFig() is { } rescuer && (from.IsOccupiedBy(rescuer) || IsOnRung(rescuer)) && rescuer.Climb(to);

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) OnHandleTouch?.Invoke(this, type);
    }
}
