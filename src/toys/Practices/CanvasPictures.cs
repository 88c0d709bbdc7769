namespace Toybox.Toys.Practices;

/// <summary>Extension methods that show, hide, position and tilt the images of 2D canvas games.</summary>
public static class CanvasPictures
{
    /// <summary>Size of a grid cell, in canvas units. 2D canvas games measure distances in cells. The canvas is 11.5 cells high.</summary>
    public const float CellSize = 134;

    public static void SetShown(this Component component, bool isShown) => component.Object.IsActive = isShown;
    public static bool IsShown(this Component component) => component.Object.IsActive;

    public static void Hide(this IEnumerable<Component> components)
    {
        foreach (var component in components) component.SetShown(false);
    }

    /// <summary>
    /// Sets the uniform scale of a component, clamped to just above 0. With a scale of 0, positions relative to the component could not be
    /// computed.
    /// </summary>
    public static void SetScale(this Component component, float scale) => component.Transform.LocalScale = new(MathF.Max(scale, .001f));

    public static float GetScale(this Component component) => component.Transform.LocalScale.Y;
    public static void SetTilt(this Component component, float degrees) => component.Transform.LocalEulerAngles = new(0, 0, degrees);
    public static float RandomSign() => GameRandom.Happens(.5f) ? 1 : -1;

    /// <summary>Rocks a component from side to side to attract the player's attention.</summary>
    /// <param name="degrees">Amplitude, in degrees.</param>
    public static void ShakeForAttention(this Component component, float degrees, int vibrato = 4) =>
        component.Transform.PunchRotation(new(0, 0, degrees), seconds: 1, vibrato);

    /// <summary>Returns the position of a component in the local space of another component.</summary>
    public static Vector2 GetPositionIn(this Component component, Component other) =>
        other.Transform.PointFromWorld(component.Transform.Position).AsVector2();

    /// <summary>Returns the position of a component on its canvas, in multiples of <see cref="CellSize"/>.</summary>
    public static Vector2 GetCanvasPosition(this Component component) => component.GetPositionIn(component.Transform.Root) / CellSize;

    public static UiRect GetHolder(this UiRect rect) => rect.Transform.Parent!.Object.Require<UiRect>();
}
