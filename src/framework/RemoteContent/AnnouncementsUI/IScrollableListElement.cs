namespace Quillmark.AnnouncementsUI;

/// <summary>Element of a <see cref="ScrollableList"/>. Its appearance depends on its distance from the centre of the list.</summary>
public interface IScrollableListElement
{
    /// <summary>Raised when the element enters (true) or leaves (false) the centre of the list.</summary>
    event Action<bool>? OnFocus;

    /// <summary>Updates the element's appearance after the list has scrolled.</summary>
    /// <param name="percent">Focus of the element: 1 in the centre of the list, 0 at a distance of one element width or more.</param>
    void FocusUpdate(float percent);
}
