namespace Mobbi.AirplaneAdventures;

/// <summary>Dark overlay behind the large star that celebrates ten collected stars. Touching it launches fireworks.</summary>
public sealed class FinalTenCelebration : Component, IPointerDown
{
    public StarController starController = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, starController.game.MainCam) is { } point)
            starController.CallTenCelebration(point);
    }
}
