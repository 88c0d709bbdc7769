namespace Mobbi.UI;

/// <summary>
/// Row of panels in a carousel. Its scroll position is the index of the centre panel, with a fractional part between two panels.
/// </summary>
sealed class PanelRow(List<UiRect> panels)
{
    // Movement of the row beyond its first or last panel, as a fraction of the pointer movement.
    const float MovementBeyondEnd = .5f;

    // Distance between the centres of adjacent panels, in canvas units.
    float spacing = 1;

    /// <summary>Index of the centre panel, with a fractional part while the row is between two panels.</summary>
    public float ScrollPosition => -FirstPanelX / spacing;

    /// <summary>Index of the panel nearest to the centre.</summary>
    public int NearestIndex => ClampIndex(MathF.Round(ScrollPosition));

    /// <summary>X coordinate of the first panel relative to the centre, in canvas units. Setting it moves the whole row.</summary>
    public float FirstPanelX
    {
        get => panels[0].AnchoredPosition.X;
        set
        {
            var first = panels[0].AnchoredPosition with { X = value };
            for (int i = 0; i < panels.Count; i++) panels[i].AnchoredPosition = first + new Vector2(spacing * i, 0);
        }
    }

    /// <summary>Scales the panels, and spaces them so that the neighbours of the centre panel peek into the viewport.</summary>
    /// <param name="peekAmount">Visible fraction of the neighbouring panels, from 0 to 1.</param>
    public void FitTo(UiRect viewport, float scale, float peekAmount)
    {
        foreach (var panel in panels) panel.Transform.LocalScale = new(scale);
        float panelWidth = scale * panels[0].Width;
        spacing = (viewport.Width + panelWidth) * .5f - peekAmount * panelWidth;
    }

    /// <summary>Moves the panel with the given index to the centre, without an animation.</summary>
    public void ShowPanel(int index) => FirstPanelX = GetFirstPanelX(index);

    /// <summary>
    /// Returns the x coordinate of the first panel that puts the panel with the given index in the centre, in canvas units.
    /// </summary>
    public float GetFirstPanelX(int centreIndex) => -spacing * centreIndex;

    /// <summary>Moves the row during a drag. Past the first or last panel, it resists and moves at half the pointer's speed.</summary>
    public void DragTo(float firstPanelX)
    {
        float minX = GetFirstPanelX(panels.Count - 1);
        float maxX = GetFirstPanelX(0);
        float xInRange = MathF.Min(MathF.Max(firstPanelX, minX), maxX);
        FirstPanelX = xInRange + (firstPanelX - xInRange) * MovementBeyondEnd;
    }

    /// <summary>Returns the index of the centre panel after scrolling by a number of panels.</summary>
    public int GetIndexAfterShift(int panelCount) => ClampIndex(panelCount switch
    {
        1 => MathF.Floor(ScrollPosition + 1),
        -1 => MathF.Ceiling(ScrollPosition - 1),
        _ => MathF.Round(ScrollPosition + panelCount),
    });

    /// <summary>Rounds an index down to an integer, and clamps it to the valid range.</summary>
    public int ClampIndex(float index) => (int)Math.Clamp(index, 0, panels.Count - 1);
}
