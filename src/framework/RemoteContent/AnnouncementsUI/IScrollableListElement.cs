namespace Quillmark.AnnouncementsUI;

/// <summary>
/// Element of a <see cref="ScrollableList"/> that changes its appearance depending on its distance from the centre of the list.
/// </summary>
public interface IScrollableListElement
{
    /// <summary>Raised when the element enters or leaves the centre of the list. The argument is true if it is now centred.</summary>
    event Action<bool>? OnFocus;

    /// <summary>Updates the element's appearance after the list has been scrolled.</summary>
    /// <param name="percent">Focus of the element: 1 in the centre, 0 at a distance of at least one element width.</param>
    void FocusUpdate(float percent);
}
