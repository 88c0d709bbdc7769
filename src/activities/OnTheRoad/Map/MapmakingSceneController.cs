using Toybox.Toys.Stickers;

namespace Mobbi.OnTheRoad;

/// <summary>Controller of the map sub-scene. Each visit shows the next of three maps.</summary>
public sealed class MapmakingSceneController : AbstractStickerController<MapmakingSceneController>
{
    public override void HandleTimeOut() => stickerGame.TryPrompt();

    protected override void OnCreated()
    {
        base.OnCreated();
        var tray = stickerGame.scrollView.scrollRect;
        tray.onBeginDrag += _ => CancelTimeout();
        tray.onEndDrag += _ => ResetTimeout();
    }

    protected override void HandleAddSticker(Sticker sticker)
    {
        base.HandleAddSticker(sticker);
        sticker.OnLongPressBegin += _ => ResetTimeout();
        ResetTimeout();
    }
}
