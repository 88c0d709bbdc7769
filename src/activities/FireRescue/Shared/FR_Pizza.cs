namespace Mobbi.FireRescue;

/// <summary>A pizza from the stack. Dropped into no hands it flies off to the left, and in a fright it is thrown out at the top.</summary>
sealed class FR_Pizza : BaseProp
{
    /// <summary>Degrees by which it shows its toppings to the viewer, who would see no more than its edge.</summary>
    public const float Lean = 50;

    // Seconds of a throw for each unit of its way, squared.
    const float ThrowPace = .0035f;

    // Units above the picture.
    const float Beyond = 15;

    const float MostTurns = 3;

    /// <summary>Lets the finger that began on the stack drag this one.</summary>
    public void TransferTouch(PointerEvent pointer)
    {
        Sound.Fire("item_transition", Transform);
        Pointers.Transfer(pointer, Object);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        Transform.LocalRotation = Angle.Euler(Lean, 0, 0);
        base.HandleAttachedToPoint(point);
    }

    public override void ReturnToOriginalPosition()
    {
        Sound.Fire("item_transition", Transform);
        base.ReturnToOriginalPosition();
    }

    /// <param name="camera">Whose picture it flies out of; by itself the usual one.</param>
    public void AnimatePizzaThrow(Camera? camera = null)
    {
        IsTouchable = false;
        Detach();
        var top = (camera ?? Camera.Of(this)).TopEdge(Transform.Position, Beyond);
        float seconds = ThrowPace * Vector3.DistanceSquared(Transform.Position, top);
        Transform.SpinBy(new(Chance.Value * MostTurns * 360 + 1, 0, 0), seconds);
        Transform.MoveTo(top, seconds).WhenDone(Object.Destroy);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetOriginPoint(null);
        SetOrigin(Camera.Of(this).LeftEdge(Transform.Position), Transform.Angles);
        OnReturnedToOriginalPosition += _ => Object.Destroy();
    }
}
