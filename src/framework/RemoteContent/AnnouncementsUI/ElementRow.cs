namespace Quillmark.AnnouncementsUI;

/// <summary>Layout calculations for a <see cref="ScrollableList"/>, whose elements are side by side without gaps.</summary>
/// <param name="viewport">Visible area of the list.</param>
/// <param name="content">Parent of the elements.</param>
readonly struct ElementRow(UiRect viewport, UiRect content)
{
    /// <summary>Value of <see cref="FocusPosition"/> if the list has no elements.</summary>
    public const float NoFocusPosition = -1;

    public int Count => content.Transform.Children.Count;

    /// <summary>
    /// Scroll position of the list: the index of the element in the centre. For example, 1.5 is halfway between elements 1 and 2. -1 if
    /// there are no elements.
    /// </summary>
    public float FocusPosition
    {
        get
        {
            float width = ElementWidth;
            float distanceToCentre = viewport.Width / 2 - content.AnchoredPosition.X;
            return width > 0 ? Math.Clamp((distanceToCentre - width / 2) / width, 0, Count - 1) : NoFocusPosition;
        }
    }

    float ElementWidth => Count > 0 ? content.Transform.Children[0].Object.Require<UiRect>().Width : 0;

    /// <summary>Returns the x coordinate of the list's content for which the given element is in the centre of the viewport.</summary>
    public float GetXToCentre(int index) => viewport.Width / 2 - (index + .5f) * ElementWidth;
}
