namespace Mobbi.RescueAdventure;

/// <summary>A pillar in the cloud: it is pulled out, or flies by itself after a tap if it is the next one.</summary>
public sealed class RescuePillarDragOutElement : BrickUIElement, IDragBegin
{
    public StackedBricksPillar StackedBricksPillar { get; set; } = null!;

    public UiImage image = null!;

    public UiButton button = null!;

    // Fingers hit pictures themselves, never from beside.
    bool IDragListener.CanBeDragged => false;

    /// <summary>Its pillar is not out.</summary>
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
        if (CatRescueGameController.Instance.ActiveBases is [var first, ..] && first.Tier + StackedBricksPillar.Tier == first.TargetTier)
        {
            StackedBricksPillar.AutoSnapFromMenu(first, this);
            Disappear();
        }
        else Wobble();
        return null;
    }

    public void Appear() => Show(true);

    public void Disappear() => Show(false);

    void Show(bool isThere)
    {
        button.IsInteractable = isThere;
        image.IsEnabled = isThere;
        CatRescueGameController.Instance.cloudMenuController.wobbleControllerChangingMenu.WobbleDelay();
    }
}
