namespace Mobbi;

/// <summary>Extension method that adds a tap callback to an object.</summary>
public static class TapRelayExtensions
{
    /// <summary>Adds a callback for taps on the object.</summary>
    public static void AddTapHandler(this SceneObject target, Action tapped) => target.Add<TapRelay>().Tapped = tapped;
}
