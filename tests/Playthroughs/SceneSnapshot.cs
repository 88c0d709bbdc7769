namespace Toybox.Playthroughs;

/// <summary>
/// Snapshot of all visible objects in a frame. Two snapshots of the same frame, taken with the same seed, differ only by the effects of
/// touches.
/// </summary>
sealed class SceneSnapshot
{
    // Visible objects in the snapshot. Objects with the same name are numbered in the order in which they are found.
    readonly Dictionary<(string Name, int Number), VisibleObject> visibleObjects = [];
    readonly Dictionary<string, int> countByName = [];

    public SceneSnapshot()
    {
        AddRenderers();
        AddUserInterface();
        AddLights();
    }

    void AddRenderers()
    {
        foreach (var renderer in Toybox.FrustumCulling.Renderers)
            if (renderer is { IsVisible: true }) Add(renderer.Name, ObjectCapture.Capture(renderer));
    }

    void AddUserInterface()
    {
        foreach (var root in Ui.Roots)
        {
            if (!root.IsOnScreen) continue;
            foreach (var component in root.Transform.GetAllInChildren<Component>())
            {
                if (!component.IsActiveAndEnabled) continue;
                if (ObjectCapture.Capture(component) is { } visibleObject) Add(component.Name, visibleObject);
            }
        }
    }

    void AddLights()
    {
        foreach (var glow in Glow.All)
            Add(glow.Name, new([ObjectCapture.GetScreenPoint(glow.Transform.Position)], Colour: new(glow.HaloLight, glow.Radius)));
        if (Camera.Main is { } camera && LightingZone.FindZonesAround(camera).Here is { } zone)
            Add("Light", new([default, Vector2.One], Content: zone.Lighting));
    }

    /// <summary>
    /// Returns the largest difference in any single object between two snapshots, as a fraction of the screen height. For an object that is
    /// visible in only one snapshot, the difference is its size.
    /// </summary>
    public float GetDifference(SceneSnapshot other)
    {
        float largest = 0;
        foreach (var key in visibleObjects.Keys.Union(other.visibleObjects.Keys))
        {
            bool isInThis = visibleObjects.TryGetValue(key, out var ownObject);
            bool isInOther = other.visibleObjects.TryGetValue(key, out var otherObject);
            float difference;
            if (isInThis && isInOther) difference = ownObject.GetDifference(otherObject);
            else difference = isInThis ? ownObject.Size : otherObject.Size;
            largest = MathF.Max(largest, difference);
        }
        return largest;
    }

    void Add(string name, VisibleObject visibleObject)
    {
        if (visibleObject.Points.Length == 0) return;
        int number = countByName.GetValueOrDefault(name);
        countByName[name] = number + 1;
        visibleObjects[(name, number)] = visibleObject;
    }
}
