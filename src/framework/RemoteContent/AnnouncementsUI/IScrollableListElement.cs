namespace Quillmark.AnnouncementsUI;

/// <summary>A card of a <see cref="ScrollableList"/>.</summary>
public interface IScrollableListElement
{
    /// <summary>It has come to the middle, or has left it.</summary>
    event Action<bool>? OnFocus;

    /// <param name="percent">1 in the middle, 0 a card's width or more beside it.</param>
    void FocusUpdate(float percent);
}
