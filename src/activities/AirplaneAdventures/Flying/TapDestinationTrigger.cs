namespace Mobbi.AirplaneAdventures;

/// <summary>Touch area, such as the sky, that makes the plane fly towards the player's finger.</summary>
public sealed class TapDestinationTrigger : Component, IPointerDown, IDragBegin, IDragEnd
{
    public Airplane airplane = null!;

    // Whether the flying scene is active. Must be checked first, because the plane may no longer exist during the transition out of the
    // scene.
    bool IsSceneActive => airplane.game.IsActiveScene;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsSceneActive || airplane.IsDragged) return;
        airplane.HandleOnTap();
        if (!airplane.IsInAir) return;
        airplane.SetPointerPosition(pointer.Position);
        airplane.FlyToDestination();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (IsSceneActive) airplane.HandleDragBegin(pointer);
    }

    public void OnDragEnd(PointerEvent pointer) => airplane.HandleDragEnd(pointer);
}
