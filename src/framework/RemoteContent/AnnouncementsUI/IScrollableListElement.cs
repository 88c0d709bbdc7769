namespace Quillmark.AnnouncementsUI;

/// <summary>Card of a <see cref="ScrollableList"/>.</summary>
public interface IScrollableListElement
{
    /// <summary>Raised when the card enters or leaves the centre of the list. The argument is true if the card is now centred.</summary>
    event Action<bool>? OnFocus;

    /// <summary>Updates the card's appearance after the list has been scrolled.</summary>
    /// <param name="percent">Focus of the card: 1 in the centre, 0 at a distance of at least one card width.</param>
    void FocusUpdate(float percent);
}
