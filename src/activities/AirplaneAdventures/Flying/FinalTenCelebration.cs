namespace Mobbi.AirplaneAdventures;

/// <summary>The dark behind the last star: each touch on it is one more firework.</summary>
public sealed class FinalTenCelebration : Component, IPointerDown
{
    public StarController starController = null!;

    public void OnPointerDown(PointerEvent finger)
    {
        if (DragPlane.Through(Transform.Position).PointUnder(finger, starController.game.MainCam) is { } point)
            starController.CallTenCelebration(point);
    }
}
