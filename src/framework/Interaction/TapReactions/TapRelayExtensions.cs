namespace Mobbi;

/// <summary>Extension method that adds a tap callback to an object.</summary>
public static class TapRelayExtensions
{
    /// <summary>Calls a method each time the object is tapped.</summary>
    public static void AddTapHandler(this SceneObject target, Action tapped) => target.Add<TapRelay>().Tapped = tapped;
}
