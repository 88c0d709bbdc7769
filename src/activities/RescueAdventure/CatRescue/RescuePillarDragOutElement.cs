namespace Mobbi.RescueAdventure;

/// <summary>
/// Pillar in the cloud menu. The player drags it out. If it fits the next base, a tap is enough, and the pillar flies there.
/// </summary>
public sealed class RescuePillarDragOutElement : BrickUIElement, IDragBegin
{
    public StackedBricksPillar StackedBricksPillar { get; set; } = null!;

    public UiImage image = null!;

    public UiButton button = null!;

    // Drags only count on the picture itself. The cloud handles presses beside it.
    bool IDragListener.CanBeDragged => false;

    /// <summary>Whether the pillar is still in the menu.</summary>
    public bool IsAvailable => button.IsInteractable;

    public void OnDragBegin(PointerEvent pointer)
    {
        if (IsAvailable) ItemDragOut(pointer);
    }

    public override KiroBrick? ItemDragOut(PointerEvent pointer)
    {
        StackedBricksPillar.MenuDragOut(pointer);
        Disappear();
        return null;
    }

    public override KiroBrick? ItemDrop()
    {
        if (!IsAvailable) return null;
        var nextBase = CatRescueGameController.Instance.NextBase;
        if (nextBase is not null && StackedBricksPillar.FitsOn(nextBase))
        {
            StackedBricksPillar.AutoSnapFromMenu(nextBase, this);
            Disappear();
        }
        else Wobble();
        return null;
    }

    public void Appear() => Show(true);

    public void Disappear() => Show(false);

    void Show(bool isVisible)
    {
        button.IsInteractable = isVisible;
        image.IsEnabled = isVisible;
        CatRescueGameController.Instance.cloudMenuController.wobbleControllerChangingMenu.WobbleDelay();
    }
}
