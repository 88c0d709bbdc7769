namespace Toybox;

/// <summary>All user interfaces that are shown. They are laid out at the end of each frame, also while play stands still.</summary>
public static class Ui
{
    static readonly List<UiRoot> roots = [];

    /// <summary>In the order in which they are drawn.</summary>
    public static IReadOnlyList<UiRoot> Roots => roots;

    /// <summary>The code of the language that most texts are in, as some share signs and write them differently.</summary>
    public static string Language
    {
        get;
        set
        {
            field = value;
            Fonts.PrefersJapanese = value == "ja";
        }
    } = "en";

    /// <summary>Lays out everything within the call.</summary>
    public static void Rebuild()
    {
        for (int i = 0; i < roots.Count; i++)
        {
            roots[i].UpdateScale();
            Arrange(roots[i].Rect);
        }
    }

    /// <summary>What a camera keeps sharp: in a world of its own also a flat game, however near, and the toys just before it.</summary>
    internal static Vector2 FocusRangeFor(Camera camera)
    {
        const float WithToysBefore = .7f;
        var sharp = camera.FocusRange;
        foreach (var root in roots)
            if (root.Camera == camera && root.Object.Scene.IsIsolated) sharp.X = MathF.Min(sharp.X, root.PlaneDistance * WithToysBefore);
        return sharp;
    }

    internal static void Step() => Rebuild();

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
        Pointers.HitTesters.Add(UiHitTester.All);
        Screen.Resized += Rebuild;
    }

    internal static void Remove(UiRoot root)
    {
        roots.Remove(root);
        if (roots.Count > 0) return;
        Pointers.HitTesters.Remove(UiHitTester.All);
        Screen.Resized -= Rebuild;
    }

    // Those of the same order stay as they are.
    internal static void Sort()
    {
        for (int i = 1; i < roots.Count; i++)
            for (int k = i; k > 0 && roots[k - 1].SortingOrder > roots[k].SortingOrder; k--)
                (roots[k - 1], roots[k]) = (roots[k], roots[k - 1]);
    }

    /// <summary>From above to below, as the room of each depends on what holds it.</summary>
    internal static void Arrange(UiRect rect)
    {
        rect.Refresh();
        if (rect.FitsWidth) rect.Resize(rect.Size with { X = rect.PreferredWidth });
        if (rect.FitsHeight) rect.Resize(rect.Size with { Y = rect.PreferredHeight });
        if (rect.Object.Get<UiLayout>() is { IsEnabled: true } layout) layout.Arrange();
        foreach (var child in rect.Transform.ChildList)
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } below) Arrange(below);
    }
}
