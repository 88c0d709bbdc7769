namespace Quillmark.AnnouncementsUI;

/// <summary>Card of a <see cref="ScrollableList"/>.</summary>
public interface IScrollableListElement
{
    /// <summary>Raised with true when the card has moved to the centre of the list, and with false when it has left the centre.</summary>
    event Action<bool>? OnFocus;

    /// <summary>Called when the list has been scrolled.</summary>
    /// <param name="percent">Focus of the card: 1 in the centre, 0 if it is at least one card width away.</param>
    void FocusUpdate(float percent);
}
