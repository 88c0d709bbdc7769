using Toybox.Toys.Stickers;

namespace Mobbi.OnTheRoad;

/// <summary>Sticker game with three maps. Each map has its own ambient sound, and all maps share the same stickers.</summary>
public sealed class MapStickerGame : StickerGame
{
    /// <summary>Names of the ambient sounds, indexed by map.</summary>
    public string[] backgroundLoops = [SFX.or_night_forest_loop, SFX.or_desert_scene_loop, SFX.or_atmos_beach_loop];

    string CurrentLoop => backgroundLoops[BackgroundIndex];

    public override void EndGame()
    {
        Sound.Stop(CurrentLoop, uiPanel.Transform);
        // Removes stickers that are still flying to the vacuum cleaner, which would otherwise stay on the map.
        foreach (var sticker in placedStickers.FindAll(static sticker => sticker.IsBeingHoovered)) RemoveSticker(sticker);
        base.EndGame();
    }

    public override bool TryPrompt()
    {
        if (!base.TryPrompt()) return false;
        Sound.PlayIfIdle(SFX.default_prompt_01, uiPanel.Transform);
        return true;
    }

    protected override void SetBackground()
    {
        foreach (string loop in backgroundLoops) Sound.Stop(loop, uiPanel.Transform);
        // Plays the loop even if the road trip is already playing it out of view.
        Sound.Play(CurrentLoop, uiPanel.Transform);
        base.SetBackground();
    }

    protected override void FillTray()
    {
        if (scrollView.content.Children.Count == 0) scrollView.AddAndRandomizeUIElements(stickerCollections[0]);
    }
}
