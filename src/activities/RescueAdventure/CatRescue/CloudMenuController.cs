namespace Mobbi.RescueAdventure;

/// <summary>
/// Cloud-shaped menu of brick pillars, from which the player drags pillars to build a staircase. Pressing next to the pillars selects the
/// nearest one.
/// </summary>
public sealed class CloudMenuController : Component, IPointerDown, IPointerClick, IDragBegin
{
    public WobbleControllerChangingMenu wobbleControllerChangingMenu = null!;

    /// <summary>Parent of the pillar icons in the menu.</summary>
    public UiRect contentRect = null!;

    /// <summary>Textures of the pillar icons, indexed by pillar height minus 1, then by colour.</summary>
    public Texture[,] tierIconsVariants = null!;

    /// <summary>Size of a pillar icon, in canvas units.</summary>
    public Vector2 iconSize;

    /// <summary>Distance between the centres of adjacent pillar icons, in canvas units.</summary>
    public float spacing;

    readonly List<RescuePillarDragOutElement> menuElements = [];

    bool IDragListener.CanBeDragged => false;

    public void OnPointerDown(PointerEvent pointer) => FindNearest(pointer)?.OnPointerDown(pointer);

    public void OnPointerClick(PointerEvent pointer) => FindNearest(pointer)?.OnTap();

    public void OnDragBegin(PointerEvent pointer) => FindNearest(pointer)?.OnDragBegin(pointer);

    /// <summary>Returns the menu element of a pillar, or null if the menu has been cleared.</summary>
    public RescuePillarDragOutElement? GetMenuElement(StackedBricksPillar pillar) =>
        menuElements.Find(element => element.StackedBricksPillar == pillar);

    public void CreateNewMenuElement(StackedBricksPillar pillar)
    {
        var slot = contentRect.AddChild($"{pillar.Tier} pillar", iconSize);
        slot.Pivot = new(.5f);
        var image = slot.Add<UiImage>();
        image.Texture = tierIconsVariants[pillar.Tier - 1, pillar.ColourIndex];
        var element = slot.Add<RescuePillarDragOutElement>();
        element.StackedBricksPillar = pillar;
        element.image = image;
        element.button = slot.Add<UiButton>();
        element.button.Clicked += element.OnTap;
        pillar.Object.IsActive = false;
        menuElements.Add(element);
        wobbleControllerChangingMenu.AddElement(element);
        WobbleAfterDelay();
        ArrangeElements();
    }

    public void HandleTransitionInComplete() => wobbleControllerChangingMenu.OnTransitionComplete();

    /// <summary>Makes the pillar icons wobble after a delay. Each call restarts the delay.</summary>
    public void WobbleAfterDelay() => wobbleControllerChangingMenu.WobbleDelay();

    public void Clear()
    {
        foreach (var element in menuElements) element.Object.Destroy();
        menuElements.Clear();
        wobbleControllerChangingMenu.ClearElements();
    }

    public void ShuffleMenuElements()
    {
        GameRandom.Shuffle(menuElements);
        ArrangeElements();
    }

    public void IncreaseMenuElementsSize(float scaleMultiplier)
    {
        foreach (var element in menuElements) element.image.Rect.Size = iconSize * scaleMultiplier;
    }

    RescuePillarDragOutElement? FindNearest(PointerEvent pointer)
    {
        if (contentRect.PixelToLocal(pointer.PressPosition) is not { } point) return null;
        return menuElements.FindAll(static element => element.IsAvailable)
            .MinBy(element => MathF.Abs(element.image.Rect.AnchoredPosition.X - point.X));
    }

    /// <summary>Arranges the pillar icons in a centred row.</summary>
    void ArrangeElements()
    {
        for (int i = 0; i < menuElements.Count; i++)
            menuElements[i].image.Rect.AnchoredPosition = new((i - (menuElements.Count - 1) / 2f) * spacing, 0);
    }
}
