using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>Painted eggs sub-scene controller. Opens the sticker game when the player taps an egg.</summary>
public sealed class SceneController_EGGS : AbstractSceneController<SceneController_EGGS>
{
    public EggController_EGGS[] eggs = [];

    public EggStickerGame stickerGame = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var egg in eggs) egg.OnTap += _ => HandleEggTap(egg);
        stickerGame.OnAddSticker += HandleAddSticker;
        stickerGame.OnRemoveSticker += _ => ResetTimeout();
        stickerGame.OnHooverStickers += _ => ResetTimeout();
        stickerGame.OnUIToggled += ResetTimeout;
    }

    void HandleEggTap(EggController_EGGS egg)
    {
        ResetTimeout();
        if (!stickerGame.IsDecorateMode) stickerGame.InitGame(egg);
    }

    void HandleAddSticker(Sticker sticker)
    {
        ResetTimeout();
        sticker.OnReaction += HandleStickerTap;
        sticker.OnDragBegin += (_, _) => CancelTimeout();
        sticker.OnDragEnd += (_, _) => ResetTimeout();
    }

    void HandleStickerTap(Sticker sticker)
    {
        ResetTimeout();
        Sound.RaiseEvent(sticker.audio, sticker.Transform);
    }

    public override void HandleTimeOut()
    {
        if (stickerGame.IsDecorateMode)
        {
            stickerGame.HandleTimeout();
            return;
        }
        GameRandom.Pick(eggs).Require<UiRect>().Wobble();
        Sound.Play(SFX.rem_mobbi_prompt_01);
    }
}
