namespace Mobbi.PlayHouse;

/// <summary>Short ways to handle the pictures of the hand-washing game.</summary>
static class FlatThings
{
    /// <summary>Never quite nothing, since what hangs on it has to be placed all the same.</summary>
    public static void Resize(this Component thing, float scale) => thing.Transform.LocalScale = new(MathF.Max(scale, .001f));

    public static float Size(this Component thing) => thing.Transform.LocalScale.X;

    /// <summary>Shows it at a place on another rectangle.</summary>
    public static void ShowOn(this UiGraphic image, UiRect parent, Vector2 at)
    {
        image.Transform.SetParent(parent.Transform, keepWorld: false);
        image.Rect.AnchoredPosition = at;
        image.Object.IsActive = true;
    }

    public static void Hide(this IEnumerable<Component> things)
    {
        foreach (var thing in things) thing.Object.IsActive = false;
    }

    public static Vector2 AnyIn(float left, float right, float low, float high) =>
        new(Chance.Between(left, right), Chance.Between(low, high));
}
