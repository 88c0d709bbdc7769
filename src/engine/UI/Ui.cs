namespace Toybox;

/// <summary>Manages all active user interfaces. Updates their layouts at the end of each frame, even while the game is paused.</summary>
public static class Ui
{
    static readonly List<UiRoot> roots = [];

    /// <summary>Active user interfaces, in drawing order.</summary>
    public static IReadOnlyList<UiRoot> Roots => roots;

    /// <summary>
    /// Current language code, such as "en". Determines whether characters shared by Chinese and Japanese have their Japanese form.
    /// </summary>
    public static string Language
    {
        get;
        set
        {
            field = value;
            Fonts.PrefersJapanese = value == "ja";
        }
    } = "en";

    /// <summary>Updates the layouts of all user interfaces immediately.</summary>
    public static void UpdateLayouts()
    {
        for (int i = 0; i < roots.Count; i++)
        {
            roots[i].UpdateScale();
            Arrange(roots[i].Rect);
        }
    }

    /// <summary>
    /// Returns the focus range of a camera, as the nearest and farthest distance in focus. In an isolated scene (see
    /// <see cref="Scene.IsIsolated"/>), the range includes the user interface in front of the camera.
    /// </summary>
    internal static Vector2 FocusRangeFor(Camera camera)
    {
        // Factor for the distance of the user interface, to include objects slightly in front of it.
        const float NearFraction = .7f;
        var range = camera.FocusRange;
        foreach (var root in roots)
        {
            if (root.Camera != camera || !root.Object.Scene.IsIsolated) continue;
            range.X = MathF.Min(range.X, root.PlaneDistance * NearFraction);
        }
        return range;
    }

    internal static void Step() => UpdateLayouts();

    internal static void Reset()
    {
        UiTextField.Reset();
        Language = "en";
    }

    internal static void Add(UiRoot root)
    {
        roots.Add(root);
        Sort();
        if (roots.Count > 1) return;
        Pointers.HitTesters.Add(UiHitTester.Instance);
        Screen.Resized += UpdateLayouts;
    }

    internal static void Remove(UiRoot root)
    {
        roots.Remove(root);
        if (roots.Count > 0) return;
        Pointers.HitTesters.Remove(UiHitTester.Instance);
        Screen.Resized -= UpdateLayouts;
    }

    // Insertion sort, which is stable: roots with the same order keep their sequence.
    internal static void Sort()
    {
        for (int i = 1; i < roots.Count; i++)
            for (int k = i; k > 0 && roots[k - 1].SortingOrder > roots[k].SortingOrder; k--)
                (roots[k - 1], roots[k]) = (roots[k], roots[k - 1]);
    }

    /// <summary>Lays out a rectangle and its descendants, parents first, since the size of a child can depend on its parent.</summary>
    internal static void Arrange(UiRect rect)
    {
        rect.Refresh();
        if (rect.FitsWidth) rect.Resize(rect.Size with { X = rect.PreferredWidth });
        if (rect.FitsHeight) rect.Resize(rect.Size with { Y = rect.PreferredHeight });
        if (rect.Object.Get<UiLayout>() is { IsEnabled: true } layout) layout.Arrange();
        foreach (var child in rect.Transform.ChildList)
        {
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } childRect) Arrange(childRect);
        }
    }
}
