namespace Mobbi;

/// <summary>Wires taps on plain things, which listen to nothing by themselves.</summary>
public static class TapRelays
{
    public static void WhenTapped(this SceneObject thing, Action tapped) => thing.Add<TapRelay>().Tapped = tapped;
}
