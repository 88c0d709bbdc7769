namespace Mobbi.FireRescue;

/// <summary>
/// A pizza from the baker's stack. If it is not dropped into a hand, it flies away to the left. In an alarm, it is thrown off the top of
/// the screen.
/// </summary>
sealed class FR_Pizza : BaseProp
{
    /// <summary>Tilt toward the camera in degrees, so that the toppings are visible.</summary>
    public const float TiltDegrees = 50;

    // Duration of a throw, in seconds per squared unit of distance.
    const float SecondsPerSquaredUnit = .0035f;

    // Height above the screen to which pizzas are thrown, in units.
    const float OffscreenMargin = 15;

    const float MaxTurns = 3;

    /// <summary>Lets a drag that began on the stack continue with this pizza.</summary>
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

    /// <summary>Throws the pizza off the top of the screen, and destroys it there.</summary>
    /// <param name="camera">Camera that determines the top of the screen. By default, the camera of the scene.</param>
    public void AnimatePizzaThrow(Camera? camera = null)
    {
        IsTouchable = false;
        Detach();
        var top = (camera ?? Camera.For(this)).TopEdge(Transform.Position, OffscreenMargin);
        float seconds = SecondsPerSquaredUnit * Vector3.DistanceSquared(Transform.Position, top);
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
