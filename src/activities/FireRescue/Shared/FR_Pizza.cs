namespace Mobbi.FireRescue;

/// <summary>
/// Pizza from the baker's stack. Flies off to the left unless the player drops it into a figure's hand. During an alarm, the baker throws
/// it off the top of the screen.
/// </summary>
sealed class FR_Pizza : BaseProp
{
    /// <summary>Tilt towards the camera in degrees, so that the toppings are visible.</summary>
    public const float TiltDegrees = 50;

    // Flight time of a thrown pizza for each squared unit of distance, in seconds.
    const float SecondsPerSquaredUnit = .0035f;

    // Distance above the screen to which a pizza is thrown, in units.
    const float OffscreenMargin = 15;

    const float MaxTurns = 3;

    /// <summary>Hands over a drag from the pizza stack to this pizza.</summary>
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

    /// <summary>Throws the pizza off the top of the screen, and then destroys it.</summary>
    /// <param name="camera">Camera that defines the top of the screen. Defaults to the scene's camera.</param>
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
