using Mobbi;
using Quillmark.Core;

namespace Toybox.Toys.Stickers;

/// <summary>Horizontally scrolling sticker tray. Dragging downward pulls out a sticker.</summary>
public class StickersScrollViewController : DragOutController
{
    public StickerGame game = null!;

    /// <summary>Parent of the buttons in the sticker tray.</summary>
    public Transform content = null!;

    /// <summary>Replaces the buttons in the sticker tray with copies of the given buttons, in random order.</summary>
    public virtual void AddAndRandomizeUIElements(IEnumerable<StickerUIElement> elements)
    {
        RemoveAllStickerUIElements();
        List<StickerUIElement> shuffled = [.. elements];
        GameRandom.Shuffle(shuffled);
        foreach (var element in shuffled) element.Object.Copy(content, isActive: true).Require<StickerUIElement>().Game = game;
    }

    public void RemoveAllStickerUIElements()
    {
        foreach (var element in content.Object.GetAllInChildren<StickerUIElement>(includeInactive: true))
        {
            element.Transform.SetParent(newParent: null, keepWorld: false);
            element.Object.Destroy();
        }
    }

    public void ResetScroll() => scrollRect.ScrollFraction = default;

    /// <summary>Prompts the player by wobbling all buttons in the sticker tray, in alternating directions.</summary>
    public virtual void Prompt()
    {
        float direction = 1;
        foreach (var element in content.Object.GetAllInChildren<StickerUIElement>())
        {
            element.Wobble(direction);
            direction = -direction;
        }
    }

    protected override void OnEnabled() => ResetScroll();
}
