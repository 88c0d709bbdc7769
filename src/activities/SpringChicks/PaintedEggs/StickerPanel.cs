namespace Mobbi.SpringToLife;

/// <summary>Panel with the stickers for decorating an egg. A button slides it in and out at the top of the screen.</summary>
sealed class StickerPanel(EggStickerGame game)
{
    /// <summary>Distance by which the hidden sticker panel moves up and down as a hint, in canvas units.</summary>
    const float NudgeDistance = 110;

    const float NudgeTime = .4f;

    /// <summary>Anchored position of the sticker panel while the player has hidden it.</summary>
    static readonly Vector2 collapsedPosition = new(0, 310);

    Coroutine? slide;

    /// <summary>Time at which the current movement of the sticker panel ends, in seconds of game time.</summary>
    double slideEndTime;

    public bool IsVisible { get; private set; }

    UiRect Rect => game.uiPanel;

    /// <summary>Turns the arrow and plays the sound of the panel, which starts to appear or disappear at this moment.</summary>
    public void SetPanelVisible(bool isVisible)
    {
        IsVisible = isVisible;
        slideEndTime = Time.Now + EggStickerGame.SlideTime;
        game.toggleArrow.Transform.LocalScale = new(1, isVisible ? 1 : -1, 1);
        Sound.Play(isVisible ? SFX.rem_dispenser_open : SFX.rem_brick_dispenser_click);
    }

    /// <summary>Shows or hides the sticker panel. Has no effect while the panel is moving.</summary>
    public void Toggle()
    {
        if (Time.Now < slideEndTime) return;
        SetPanelVisible(!IsVisible);
        game.Slide(ref slide, Rect, IsVisible ? default : collapsedPosition);
    }

    public void StopSliding() => slide?.Stop();

    /// <summary>Shows a hint: the stickers wobble, or the whole panel moves up and down if it is hidden.</summary>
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
