namespace Mobbi.UI;

/// <summary>
/// Arrow buttons of a carousel, each of which can be missing. An arrow is available while there is another panel in its direction.
/// </summary>
readonly struct FlickMenuArrows(UiButton? left, UiButton? right, int panelCount)
{
    /// <summary>Replaces the click handlers of both arrows.</summary>
    /// <param name="onClicked">Called with the direction of the clicked arrow: -1 for the left arrow, 1 for the right one.</param>
    public void Connect(Action<int> onClicked)
    {
        Connect(left, direction: -1, onClicked);
        Connect(right, direction: 1, onClicked);
    }

    /// <summary>Shows and enables the available arrows for the panel at an index. The others are disabled, but stay visible.</summary>
    public void EnableAvailable(int panelIndex)
    {
        Enable(left, HasPrevious(panelIndex));
        Enable(right, HasNext(panelIndex));
    }

    /// <summary>Shows the available arrows for the panel at an index, and hides the others.</summary>
    public void ShowOnlyAvailable(int panelIndex)
    {
        if (left is not null) left.Object.IsActive = HasPrevious(panelIndex);
        if (right is not null) right.Object.IsActive = HasNext(panelIndex);
    }

    static bool HasPrevious(int panelIndex) => panelIndex != 0;

    bool HasNext(int panelIndex) => panelIndex != panelCount - 1;

    static void Connect(UiButton? arrow, int direction, Action<int> onClicked)
    {
        if (arrow is null) return;
        arrow.ClearClicked();
        arrow.Clicked += () => onClicked(direction);
    }

    static void Enable(UiButton? arrow, bool isAvailable)
    {
        if (arrow is null) return;
        if (isAvailable) arrow.Object.IsActive = true;
        arrow.IsInteractable = isAvailable;
    }
}
