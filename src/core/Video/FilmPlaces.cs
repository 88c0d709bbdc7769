namespace Quillmark.VideoPlayer;

/// <summary>Allocates places in the world for cutscenes, far away from all other objects so that other cameras do not see them.</summary>
static class FilmPlaces
{
    // Distance from the origin of the world to the first place, in units.
    const float Distance = 4000;

    // Distance between neighbouring places, in units.
    const float Spacing = 500;

    // Root object of the cutscene at each place. Null for a free place.
    static readonly List<SceneObject?> roots = [];

    static FilmPlaces() => World.Ended += roots.Clear;

    /// <summary>Reserves a free place in the world for a cutscene, and moves the cutscene's root object there.</summary>
    public static void Take(SceneObject root)
    {
        int index = FindFreeIndex();
        roots[index] = root;
        root.Transform.Position = new(Distance + Spacing * index, 0, 0);
    }

    /// <summary>Releases the place of a cutscene in the world. Does nothing if it has none.</summary>
    public static void Free(SceneObject root)
    {
        int index = roots.IndexOf(root);
        if (index >= 0) roots[index] = null;
    }

    static int FindFreeIndex()
    {
        int index = roots.IndexOf(null);
        if (index >= 0) return index;
        roots.Add(null);
        return roots.Count - 1;
    }
}
