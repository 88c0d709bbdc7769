using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Up and down arrow buttons for scrolling a <see cref="BrickMenu"/>.</summary>
static class BrickMenuArrows
{
    /// <summary>Adds an arrow button above the menu and one below it.</summary>
    /// <param name="viewport">Viewport of the menu.</param>
    /// <param name="scrollDistance">Maximum scroll distance, in canvas units.</param>
    public static void Add(UiRect panel, UiRect viewport, UiRect content, float scrollDistance)
    {
        var scroll = viewport.Add<ArrowMenuScroll>();
        scroll.menuOptionsRect = content;
        scroll.scrollMin = 0;
        scroll.scrollMax = scrollDistance;
        AddArrow(panel, "Up arrow", direction: 1).Clicked += scroll.ArrowUpClicked;
        AddArrow(panel, "Down arrow", direction: -1).Clicked += scroll.ArrowDownClicked;
    }

    static UiButton AddArrow(UiRect panel, string name, int direction)
    {
        const float Size = 84, Gap = 6;
        Vector2 position = new((BrickMenu.SideBarWidth - Size) / 2, direction * (BrickMenu.ViewportHeight / 2 + Size / 2 + Gap));
        var arrow = panel.AddRoundButton(name, UiTextures.Arrow, Palette.Ocean, Size, position, new(0, .5f));
        arrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, 90 * direction);
        arrow.Clicked += static () => Sound.Play("swish_small");
        return arrow;
    }
}
