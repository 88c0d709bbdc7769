using Mobbi;
using Quillmark.Core;

namespace Toybox.Toys.Stickers;

/// <summary>Sticker tray that scrolls horizontally. Dragging downward pulls a sticker out of it.</summary>
public class StickersScrollViewController : DragOutController
{
    public StickerGame game = null!;

    /// <summary>Parent of the buttons in the sticker tray.</summary>
    public Transform content = null!;

    /// <summary>Replaces the buttons in the sticker tray by copies of the given buttons, in random order.</summary>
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

    /// <summary>Wobbles all buttons in the sticker tray to prompt the player, in alternating directions.</summary>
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
