namespace Mobbi.NumberTrain;

/// <summary>Where those wait whom nobody sees: far behind the viewer.</summary>
static class OffscreenStorage
{
    const float DistanceBehindCamera = 50;

    public static Vector3 PositionFor(Component component) =>
        (Camera.For(component).Transform.Position - new Vector3(0, 0, DistanceBehindCamera)) with { Y = 0 };
}
