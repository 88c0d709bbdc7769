namespace Mobbi.FireRescue;

/// <summary>
/// Pizza from the baker's stack. If the player does not drop it into a figure's hand, it flies away to the left. During an alarm, it is
/// thrown off the top of the screen.
/// </summary>
sealed class FR_Pizza : BaseProp
{
    /// <summary>Tilt of the pizza towards the camera in degrees, so that the toppings are visible.</summary>
    public const float TiltDegrees = 50;

    // Flight time of a thrown pizza for each squared unit of distance, in seconds.
    const float SecondsPerSquaredUnit = .0035f;

    // Distance above the screen to which a pizza is thrown, in units.
    const float OffscreenMargin = 15;

    const float MaxTurns = 3;

    /// <summary>Continues a drag that began on the stack with this pizza.</summary>
    public void TransferTouch(PointerEvent pointer)
    {
        Sound.RaiseEvent("item_transition", Transform);
        Pointers.Transfer(pointer, Object);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        Transform.LocalRotation = Angle.Euler(TiltDegrees, 0, 0);
        base.HandleAttachedToPoint(point);
    }

    public override void ReturnToOriginalPosition()
    {
        Sound.RaiseEvent("item_transition", Transform);
        base.ReturnToOriginalPosition();
    }

    /// <summary>Throws the pizza off the top of the screen, and destroys it there.</summary>
    /// <param name="camera">Camera that determines the top of the screen. Defaults to the camera of the scene.</param>
    public void AnimatePizzaThrow(Camera? camera = null)
    {
        IsTouchable = false;
        Detach();
        var top = (camera ?? Camera.GetCameraOf(this)).GetTopEdge(Transform.Position, OffscreenMargin);
        float seconds = SecondsPerSquaredUnit * Vector3.DistanceSquared(Transform.Position, top);
        Transform.SpinBy(new(GameRandom.NextValue * MaxTurns * 360 + 1, 0, 0), seconds);
        Transform.MoveTo(top, seconds).WhenDone(Object.Destroy);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetOriginPoint(null);
        SetOrigin(Camera.GetCameraOf(this).GetLeftEdge(Transform.Position), Transform.EulerAngles);
        OnReturnedToOriginalPosition += _ => Object.Destroy();
    }
}
