namespace Mobbi.FireRescue;

/// <summary>A pizza from the stack. Dropped into no hands it flies off to the left, and in a fright it is thrown out at the top.</summary>
sealed class FR_Pizza : BaseProp
{
    /// <summary>Degrees by which it shows its toppings to the viewer, who would see no more than its edge.</summary>
    public const float TiltDegrees = 50;

    // Seconds of a throw for each unit of its way, squared.
    const float ThrowSpeed = .0035f;

    // Units above the picture.
    const float OffscreenMargin = 15;

    const float MaxTurns = 3;

    /// <summary>Lets the finger that began on the stack drag this one.</summary>
    public void TransferTouch(PointerEvent pointer)
    {
        Sound.Fire("item_transition", Transform);
        Pointers.Transfer(pointer, Object);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        Transform.LocalRotation = Angle.Euler(TiltDegrees, 0, 0);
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
        var top = (camera ?? Camera.For(this)).TopEdge(Transform.Position, OffscreenMargin);
        float seconds = ThrowSpeed * Vector3.DistanceSquared(Transform.Position, top);
        Transform.SpinBy(new(Chance.Value * MaxTurns * 360 + 1, 0, 0), seconds);
        Transform.MoveTo(top, seconds).WhenDone(Object.Destroy);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetOriginPoint(null);
        SetOrigin(Camera.For(this).LeftEdge(Transform.Position), Transform.Angles);
        OnReturnedToOriginalPosition += _ => Object.Destroy();
    }
}
