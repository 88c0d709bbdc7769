namespace Mobbi.AirplaneAdventures;

/// <summary>The whole sky: fingers on it steer the plane.</summary>
public sealed class TapDestinationTrigger : Component, IPointerDown, IDragBegin, IDragEnd
{
    public Airplane airplane = null!;

    // While it slides away, its plane may be gone already.
    bool IsLeft => !airplane.game.IsActiveScene;

    public void OnPointerDown(PointerEvent finger)
    {
        if (IsLeft || airplane.IsDragged) return;
        airplane.HandleOnTap();
        if (!airplane.IsInAir) return;
        airplane.SetPointerPosition(finger.Position);
        airplane.FlyToDestination();
    }

    public void OnDragBegin(PointerEvent finger)
    {
        if (!IsLeft) airplane.HandleDragBegin(finger);
    }

    public void OnDragEnd(PointerEvent finger) => airplane.HandleDragEnd(finger);
}
