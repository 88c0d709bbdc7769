namespace Mobbi.PlayHouse;

/// <summary>Extension methods for the images of the hand-washing game.</summary>
static class CanvasExtensions
{
    /// <summary>
    /// Sets the uniform scale of a component's object. Limited to at least 0.001, because children of an object with scale 0 could not be
    /// positioned.
    /// </summary>
    public static void SetScale(this Component component, float scale) => component.Transform.LocalScale = new(MathF.Max(scale, .001f));

    public static float GetScale(this Component component) => component.Transform.LocalScale.X;

    /// <summary>Reparents an image to another rectangle, and shows it at a position there.</summary>
    public static void ShowAt(this UiGraphic image, UiRect parent, Vector2 position)
    {
        image.Transform.SetParent(parent.Transform, keepWorld: false);
        image.Rect.AnchoredPosition = position;
        image.Object.IsActive = true;
    }

    public static void Hide(this IEnumerable<Component> components)
    {
        foreach (var component in components) component.Object.IsActive = false;
    }
}
