using Mobbi;
using Quillmark.Core;

namespace Toybox.Toys.Stickers;

/// <summary>The tray of stickers: a finger moves it sideways, or pulls a sticker down out of it.</summary>
public class StickersScrollViewController : DragOutController
{
    public StickerGame game = null!;

    /// <summary>What the buttons lie in.</summary>
    public Transform content = null!;

    /// <summary>Fills the tray anew with copies of some buttons, in any order.</summary>
    public virtual void AddAndRandomizeUIElements(IEnumerable<StickerUIElement> elements)
    {
        RemoveAllStickerUIElements();
        List<StickerUIElement> shuffled = [.. elements];
        Chance.Shuffle(shuffled);
        foreach (var element in shuffled) element.Object.Copy(content, isActive: true).Require<StickerUIElement>().Game = game;
    }

    public void RemoveAllStickerUIElements()
    {
        foreach (var element in content.Object.GetAllBelow<StickerUIElement>(inactive: true))
        {
            element.Transform.SetParent(null, keepWorld: false);
            element.Object.Destroy();
        }
    }

    public void ResetScroll() => scrollRect.Position = default;

    /// <summary>All buttons wobble, to and fro in turn.</summary>
    public virtual void Prompt()
    {
        float way = 1;
        foreach (var element in content.Object.GetAllBelow<StickerUIElement>())
        {
            element.Signal(way);
            way = -way;
        }
    }

    protected override void OnEnabled() => ResetScroll();
}
