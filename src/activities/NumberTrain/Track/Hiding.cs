namespace Mobbi.NumberTrain;

/// <summary>Where those wait whom nobody sees: far behind the viewer.</summary>
static class Hiding
{
    const float Behind = 50;

    public static Vector3 Place(Component component) => (Camera.Of(component).Transform.Position - new Vector3(0, 0, Behind)) with { Y = 0 };
}
