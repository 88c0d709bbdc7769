namespace Quillmark.AnnouncementsUI;

/// <summary>Geometry of the cards in a <see cref="ScrollableList"/>, which lie side by side without gaps.</summary>
/// <param name="viewport">Visible area of the list.</param>
/// <param name="content">Parent of the cards.</param>
readonly struct CardRow(UiRect viewport, UiRect content)
{
    /// <summary>Focus position of a row without cards.</summary>
    public const float NoFocusPosition = -1;

    public int Count => content.Transform.Children.Count;

    /// <summary>Index of the card in the centre, with a fractional part between two cards. -1 if there are no cards.</summary>
    public float FocusPosition
    {
        get
        {
            float width = CardWidth;
            float distanceToCentre = viewport.Width / 2 - content.AnchoredPosition.X;
            return width > 0 ? Math.Clamp((distanceToCentre - width / 2) / width, 0, Count - 1) : NoFocusPosition;
        }
    }

    float CardWidth => Count > 0 ? content.Transform.Children[0].Object.Require<UiRect>().Width : 0;

    /// <summary>Returns the X coordinate of the cards' parent at which a card is in the centre of the viewport.</summary>
    public float GetXToCentre(int index) => viewport.Width / 2 - (index + .5f) * CardWidth;
}
