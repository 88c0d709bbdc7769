namespace Mobbi.PlayHouse;

/// <summary>Short ways to handle the pictures of the hand-washing game.</summary>
static class CanvasExtensions
{
    /// <summary>Never quite nothing, since what hangs on it has to be placed all the same.</summary>
    public static void Resize(this Component component, float scale) => component.Transform.LocalScale = new(MathF.Max(scale, .001f));

    public static float ScaleOf(this Component component) => component.Transform.LocalScale.X;

    /// <summary>Shows it at a place on another rectangle.</summary>
    public static void ShowOn(this UiGraphic image, UiRect parent, Vector2 position)
    {
        image.Transform.SetParent(parent.Transform, keepWorld: false);
        image.Rect.AnchoredPosition = position;
        image.Object.IsActive = true;
    }

    public static void Hide(this IEnumerable<Component> things)
    {
        foreach (var component in things) component.Object.IsActive = false;
    }

    public static Vector2 RandomPointIn(float left, float right, float low, float height) =>
        new(Chance.Range(left, right), Chance.Range(low, height));
}
