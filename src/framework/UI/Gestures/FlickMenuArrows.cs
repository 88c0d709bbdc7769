namespace Mobbi.UI;

/// <summary>
/// Optional left and right arrow buttons of a carousel. An arrow is available while there are more panels in its direction.
/// </summary>
readonly struct FlickMenuArrows(UiButton? left, UiButton? right, int panelCount)
{
    /// <summary>Sets the click handler of both arrows, replacing any earlier one.</summary>
    /// <param name="onClicked">Called with the direction of the clicked arrow: -1 for left, 1 for right.</param>
    public void Connect(Action<int> onClicked)
    {
        Connect(left, direction: -1, onClicked);
        Connect(right, direction: 1, onClicked);
    }

    /// <summary>Shows and enables the arrows that are available at the given panel. Disables the others without hiding them.</summary>
    public void EnableAvailable(int panelIndex)
    {
        Enable(left, HasPrevious(panelIndex));
        Enable(right, HasNext(panelIndex));
    }

    /// <summary>Shows the arrows that are available at the given panel, and hides the others.</summary>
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
