namespace Mobbi;

/// <summary>
/// Tracks the characters and objects that are on-screen before the window is resized, and finds those that are off-screen afterwards.
/// </summary>
sealed class OffscreenItemTracker
{
    // Figures and objects that were on the screen before the window was resized.
    readonly HashSet<Component> visibleItems = [];
    readonly List<OffscreenItem> offscreenItems = [];

    // X coordinate of the camera when the tracking started. Identifies the current sub-scene.
    float cameraX;

    public bool IsEmpty => visibleItems.Count + offscreenItems.Count == 0;

    /// <summary>Characters and objects that must be brought back on-screen.</summary>
    public IReadOnlyList<OffscreenItem> OffscreenItems => offscreenItems;

    public void AddVisibleItems(IEnumerable<Component> items) => visibleItems.UnionWith(items);

    /// <summary>Removes a character or object that no longer has to be brought back on-screen.</summary>
    public void Remove(OffscreenItem item) => offscreenItems.Remove(item);

    /// <summary>
    /// Stops tracking all items if the camera has moved to another sub-scene. Also stores the camera position while nothing is tracked, so
    /// it must be called before <see cref="AddVisibleItems"/>.
    /// </summary>
    public void ClearIfCameraLeft(float newCameraX)
    {
        const float MinDistanceBetweenSubScenes = 2;
        if (MathF.Abs(newCameraX - cameraX) > MinDistanceBetweenSubScenes)
        {
            visibleItems.Clear();
            offscreenItems.Clear();
        }
        if (IsEmpty) cameraX = newCameraX;
    }

    /// <summary>Finds the tracked characters and objects that are now off-screen, and adds them to <see cref="OffscreenItems"/>.</summary>
    public void FindOffscreenItems()
    {
        foreach (var item in visibleItems)
        {
            bool isKnown = offscreenItems.Exists(offscreenItem => offscreenItem.Item == item);
            if (!isKnown && item.IsActiveAndEnabled && !OffscreenItem.IsOnScreen(item)) offscreenItems.Add(new(item));
        }
        visibleItems.Clear();
    }
}
