namespace Mobbi.TrainSetGo;

/// <summary>Extension method for vertical slide animations of UI elements.</summary>
static class UiSliding
{
    /// <summary>Slides a UI element vertically to the given position. Replaces any current animation of the element.</summary>
    /// <param name="y">Target y coordinate of the anchored position, in canvas units.</param>
    public static Tweener SlideTo(this UiRect rect, float y, float seconds)
    {
        Tweening.Kill(rect);
        return Tweening.FromTo(rect, rect.AnchoredPosition.Y, y, seconds,
            value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value });
    }
}
