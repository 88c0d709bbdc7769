namespace Mobbi.SpringToLife;

/// <summary>Sticker panel of the egg sticker game. Slides in and out at the top of the screen.</summary>
sealed class StickerPanel(EggStickerGame game)
{
    /// <summary>Distance that the hidden sticker panel moves up and down as a prompt, in canvas units.</summary>
    const float NudgeDistance = 110;

    const float NudgeTime = .4f;

    /// <summary>Anchored position of the collapsed sticker panel.</summary>
    static readonly Vector2 collapsedPosition = new(0, 310);

    Coroutine? slide;

    /// <summary>Time when the current slide animation of the panel ends, in seconds of game time.</summary>
    double slideEndTime;

    public bool IsVisible { get; private set; }

    UiRect Rect => game.uiPanel;

    /// <summary>Updates the panel's state, flips the arrow on its button and plays the sound. Does not move the panel.</summary>
    public void SetPanelVisible(bool isVisible)
    {
        IsVisible = isVisible;
        slideEndTime = Time.Now + EggStickerGame.SlideTime;
        game.toggleArrow.Transform.LocalScale = new(1, isVisible ? 1 : -1, 1);
        Sound.Play(isVisible ? SFX.rem_dispenser_open : SFX.rem_brick_dispenser_click);
    }

    /// <summary>Slides the sticker panel in or out. Has no effect while it is sliding.</summary>
    public void Toggle()
    {
        if (Time.Now < slideEndTime) return;
        SetPanelVisible(!IsVisible);
        game.Slide(ref slide, Rect, IsVisible ? default : collapsedPosition);
    }

    public void StopSliding() => slide?.Stop();

    /// <summary>Prompts the player: wobbles the stickers, or nudges the panel if it is hidden.</summary>
    public void GiveHint()
    {
        if (IsVisible) WobbleStickers();
        else game.Restart(ref slide, ShakePanel());
    }

    void WobbleStickers()
    {
        foreach (var slot in game.scrollView.content.Children) slot.Require<UiRect>().Wobble();
    }

    IEnumerator<Wait> ShakePanel()
    {
        foreach (float distance in (float[])[-NudgeDistance, NudgeDistance])
        {
            var startPosition = Rect.AnchoredPosition;
            yield return Wait.Over(NudgeTime,
                progress => Rect.AnchoredPosition = startPosition + new Vector2(0, distance * Easing.Back.Out(progress)));
        }
    }
}
