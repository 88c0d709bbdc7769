namespace Mobbi.TrainSetGo;

/// <summary>Extension method that slides panels and buttons in from the edge of the screen.</summary>
static class UiSliding
{
    /// <summary>Moves a UI element vertically, in place of any other tween of this element.</summary>
    /// <param name="y">Target of the element's anchored position, in canvas units.</param>
    public static Tweener SlideTo(this UiRect rect, float y, float seconds)
    {
        Tweening.Kill(rect);
        return Tweening.FromTo(rect, rect.AnchoredPosition.Y, y, seconds,
            value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value });
    }
}
