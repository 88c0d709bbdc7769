using Toybox.Toys.Stickers;

namespace Mobbi.OnTheRoad;

/// <summary>Three maps, each with the sounds of its land. The tray stays the same for all of them.</summary>
public sealed class MapStickerGame : StickerGame
{
    public string[] backgroundLoops = [SFX.or_night_forest_loop, SFX.or_desert_scene_loop, SFX.or_atmos_beach_loop];

    string Loop => backgroundLoops[BackgroundIndex];

    public override void DeinitGame()
    {
        Sound.Stop(Loop);
        // Nobody sees them arrive.
        foreach (var sticker in placedStickers.FindAll(static sticker => sticker.IsBeingHoovered)) RemoveSticker(sticker);
        base.DeinitGame();
    }

    public override bool Prompt()
    {
        if (!base.Prompt()) return false;
        Sound.PlayIfIdle(SFX.default_prompt_01, uiPanel.Transform);
        return true;
    }

    protected override void SetBackground()
    {
        foreach (string loop in backgroundLoops)
            if (loop != Loop) Sound.Stop(loop);
        Sound.PlayIfIdle(Loop, uiPanel.Transform);
        base.SetBackground();
    }

    protected override void FillTray()
    {
        if (scrollView.content.Children.Count == 0) scrollView.AddAndRandomizeUIElements(stickerCollections[0]);
    }
}
