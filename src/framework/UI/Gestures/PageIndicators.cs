namespace Mobbi.UI;

/// <summary>
/// Row of dots below a carousel, one for each panel. The dot of the current panel is on. A tap on a dot selects its panel.
/// </summary>
sealed class PageIndicators
{
    readonly List<UiToggle> toggles = [];

    /// <summary>Adds one indicator for each panel.</summary>
    /// <param name="prefab">Prefab with a <see cref="UiToggle"/>.</param>
    /// <param name="onTap">Called with the index of the indicator that was tapped.</param>
    public void Add(int count, SceneObject prefab, SceneObject parent, Action<int> onTap)
    {
        var group = parent.GetOrAdd<UiToggleGroup>();
        for (int i = 0; i < count; i++)
        {
            int index = i;
            var indicator = prefab.Copy(parent.Transform, isActive: true);
            var toggle = indicator.Require<UiToggle>();
            toggle.Group = group;
            indicator.Add<ClickRelay>(relay => relay.Clicked = () => onTap(index));
            toggles.Add(toggle);
        }
    }

    /// <summary>Turns on the dot of a panel, and turns off all others.</summary>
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
