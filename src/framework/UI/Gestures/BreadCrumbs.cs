namespace Mobbi.UI;

/// <summary>
/// Page indicator of a carousel: a row of dots, one per panel, with the current panel's dot highlighted. Tapping a dot scrolls to its
/// panel.
/// </summary>
sealed class BreadCrumbs
{
    readonly List<UiToggle> toggles = [];

    /// <summary>Creates the dots of the page indicator.</summary>
    /// <param name="prefab">Prefab of a dot. Requires a <see cref="UiToggle"/>.</param>
    /// <param name="onTap">Called with the index of the tapped dot.</param>
    public void Add(int count, SceneObject prefab, SceneObject parent, Action<int> onTap)
    {
        var group = parent.GetOrAdd<UiToggleGroup>();
        for (int i = 0; i < count; i++)
        {
            int index = i;
            var breadCrumb = prefab.Copy(parent.Transform, isActive: true);
            var toggle = breadCrumb.Require<UiToggle>();
            toggle.Group = group;
            breadCrumb.Add<ClickRelay>(relay => relay.Clicked = () => onTap(index));
            toggles.Add(toggle);
        }
    }

    /// <summary>Highlights the dot of the panel with the given index.</summary>
    public void Select(int index)
    {
        if (index < toggles.Count) toggles[index].IsOn = true;
    }

    sealed class ClickRelay : Component, IPointerClick
    {
        public Action? Clicked;

        public void OnPointerClick(PointerEvent pointer) => Clicked?.Invoke();
    }
}
