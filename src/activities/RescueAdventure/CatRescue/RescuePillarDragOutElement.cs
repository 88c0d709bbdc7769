namespace Mobbi.RescueAdventure;

/// <summary>Draggable pillar icon in the cloud menu. Tapping it also places the pillar, if the pillar fits the next base.</summary>
public sealed class RescuePillarDragOutElement : BrickUIElement, IDragBegin
{
    public StackedBricksPillar StackedBricksPillar { get; set; } = null!;

    public UiImage image = null!;

    public UiButton button = null!;

    // Always false, because the cloud menu handles drags that begin beside the pillar icon.
    bool IDragListener.CanBeDragged => false;

    /// <summary>Whether the pillar is still in the cloud menu.</summary>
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
        if (nextBase is not null && StackedBricksPillar.IsCorrectFor(nextBase))
        {
            StackedBricksPillar.AutoSnapFromMenu(nextBase, this);
            Disappear();
        }
        else Wobble();
        return null;
    }

    public void Appear() => SetVisible(true);

    public void Disappear() => SetVisible(false);

    void SetVisible(bool isVisible)
    {
        button.IsInteractable = isVisible;
        image.IsEnabled = isVisible;
        CatRescueGameController.Instance.cloudMenuController.WobbleAfterDelay();
    }
}
