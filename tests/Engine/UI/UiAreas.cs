namespace Toybox.Engine.Tests;

static class UiAreas
{
    /// <summary>
    /// Describes the layout of UI elements. Each text contains the left edge, top edge, width and height of an element, relative to the
    /// upper left corner of its parent.
    /// </summary>
    public static string[] Describe(params UiRect[] items) => [.. items.Select(Describe)];

    static string Describe(UiRect item)
    {
        var parent = item.Transform.Parent!.Object.Get<UiRect>()!;
        var position = item.Transform.LocalPosition;
        float left = position.X + item.Area.Min.X - parent.Area.Min.X;
        float top = parent.Area.Max.Y - position.Y - item.Area.Max.Y;
        return FormattableString.Invariant($"{left:0.#} {top:0.#} {item.Width:0.#} {item.Height:0.#}");
    }
}
