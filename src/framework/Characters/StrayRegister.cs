namespace Mobbi;

/// <summary>
/// Records the figures and objects on the screen before the window is resized, and finds those that are off the screen afterwards.
/// </summary>
sealed class StrayRegister
{
    // Figures and objects that were on the screen before the window was resized.
    readonly HashSet<Component> visibleItems = [];
    readonly List<Stray> strays = [];

    // X coordinate of the camera when the figures and objects were recorded. Identifies the current part of the scene.
    float cameraX;

    public bool IsEmpty => visibleItems.Count + strays.Count == 0;

    /// <summary>Figures and objects that must be brought back to the screen.</summary>
    public IReadOnlyList<Stray> Strays => strays;

    public void AddVisibleItems(IEnumerable<Component> items) => visibleItems.UnionWith(items);

    /// <summary>Removes a figure or object that no longer needs to be brought back.</summary>
    public void Remove(Stray stray) => strays.Remove(stray);

    /// <summary>
    /// Clears the register if the camera has moved to another part of the scene, because figures and objects do not follow it. While the
    /// register is empty, the camera's current position becomes the reference for the next check.
    /// </summary>
    public void ClearIfCameraLeft(float newCameraX)
    {
        const float MinDistanceBetweenParts = 2;
        if (MathF.Abs(newCameraX - cameraX) > MinDistanceBetweenParts)
        {
            visibleItems.Clear();
            strays.Clear();
        }
        if (IsEmpty) cameraX = newCameraX;
    }

    /// <summary>Finds the figures and objects that are no longer on the screen, and adds them to <see cref="Strays"/>.</summary>
    public void FindStrays()
    {
        foreach (var item in visibleItems)
        {
            bool isKnown = strays.Exists(stray => stray.Item == item);
            if (!isKnown && item.IsActiveAndEnabled && !Stray.IsOnScreen(item)) strays.Add(new(item));
        }
        visibleItems.Clear();
    }
}
