using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>One egg from close by: its halves take other colours, and stickers go onto it. All of that is on the small egg, too.</summary>
public sealed class EggStickerGame : StickerGame
{
    const float SlideTime = .75f;
    const float NudgeDistance = 110;
    const float NudgeTime = .4f;

    const string SwapColorEvent = "play_egg_brick_change_sound";

    /// <summary>Where the panel is while the child has pushed it away.</summary>
    static readonly Vector2 hiddenOffset = new(0, 310);

    static readonly Vector2 revealedOffset = new(0, -160);
    static readonly Vector2 hidden = new(0, -1500);

    public UiButton backButton = null!;

    /// <summary>Pushes the panel away, and pulls it back.</summary>
    public UiButton toggleArrow = null!;

    /// <summary>The large egg and the stickers around it. It comes from below.</summary>
    public UiRect table = null!;

    public UiImage topEggImage = null!;
    public UiImage bottomEggImage = null!;

    Coroutine? panelSlide;
    Coroutine? tableSlide;
    double panelSlideEnd;
    bool isTrayFilled;

    /// <summary>The panel has been pushed away or pulled back.</summary>
    public event Action? OnUIToggled;

    public EggController_EGGS? CurrentEgg { get; private set; }

    public bool IsDecorateMode => Object.IsActive;

    public bool IsUiVisible { get; private set; }

    /// <summary>Opens on an egg, with whatever is on it.</summary>
    public void InitGame(EggController_EGGS egg)
    {
        panelSlide?.Stop();
        InitGame(0);
        CurrentEgg = egg;
        foreach (var sticker in egg.GetStickers())
        {
            sticker.Require<UiImage>().ReceivesTouches = true;
            sticker.Transform.SetParent(stickerContainer.Transform, keepWorld: false);
            sticker.IsTouchable = true;
            placedStickers.Add(sticker);
        }
        egg.ClearStickers();
        hooverButton.IsInteractable = placedStickers.Count > 0;
        ShowEgg();
        SlidePanel(isVisible: true);
        Over(ref tableSlide, SlideTime,
            progress => table.AnchoredPosition = revealedOffset + (hidden - revealedOffset) * (1 - Easing.Back.Out(progress)));
    }

    /// <summary>Puts everything onto the small egg. What is flying off is gone.</summary>
    public override void DeinitGame()
    {
        if (CurrentEgg is not { } egg) return;
        CurrentEgg = null;
        panelSlide?.Stop();
        Sound.Play(SFX.stl_sticker_shape);
        foreach (var sticker in placedStickers.ToArray())
        {
            sticker.Disable();
            if (!sticker.IsOnSheet)
            {
                RemoveSticker(sticker);
                continue;
            }
            sticker.Require<UiImage>().ReceivesTouches = false;
            egg.AddSticker(sticker);
        }
        placedStickers.Clear();
        SlidePanel(isVisible: false);
        var from = table.AnchoredPosition;
        Over(ref tableSlide, SlideTime, progress => table.AnchoredPosition = from + (hidden - from) * Easing.Back.Out(progress));
        base.DeinitGame();
    }

    public void ToggleUI()
    {
        OnUIToggled?.Invoke();
        if (Time.Now < panelSlideEnd) return;
        SlidePanel(!IsUiVisible);
        Vector2 from = uiPanel.AnchoredPosition;
        Vector2 to = IsUiVisible ? default : hiddenOffset;
        Over(ref panelSlide, SlideTime, progress => uiPanel.AnchoredPosition = from + (to - from) * Easing.Back.Out(progress));
    }

    public void TopEggTapped() => SwapColour(static egg => egg.IncrementTopEgg(), topEggImage);

    public void BottomEggTapped() => SwapColour(static egg => egg.IncrementBottomEgg(), bottomEggImage);

    /// <summary>Invites the child: the stickers in the tray wobble, or the panel looks out.</summary>
    public void HandleTimeout()
    {
        Sound.Play(SFX.rem_mobbi_prompt_01);
        if (IsUiVisible)
        {
            foreach (var slot in scrollView.content.Children) slot.Require<UiRect>().Wobble();
            return;
        }
        Restart(ref panelSlide, Look());

        IEnumerator<Wait> Look()
        {
            foreach (float way in (float[])[-NudgeDistance, NudgeDistance])
            {
                var from = uiPanel.AnchoredPosition;
                yield return Wait.Over(NudgeTime,
                    progress => uiPanel.AnchoredPosition = from + new Vector2(0, way * Easing.Back.Out(progress)));
            }
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        hooverButton.Clicked += static () => Sound.Play(SFX.rem_hoover_oneshot);
        backButton.Clicked += DeinitGame;
        toggleArrow.Clicked += ToggleUI;
    }

    // The same ones for all eggs.
    protected override void FillTray()
    {
        if (isTrayFilled) return;
        isTrayFilled = true;
        base.FillTray();
    }

    void SlidePanel(bool isVisible)
    {
        IsUiVisible = isVisible;
        panelSlideEnd = Time.Now + SlideTime;
        toggleArrow.Transform.LocalScale = new(1, isVisible ? 1 : -1, 1);
        Sound.Play(isVisible ? SFX.rem_dispenser_open : SFX.rem_brick_dispenser_click);
    }

    void SwapColour(Action<EggController_EGGS> swap, UiImage half)
    {
        if (CurrentEgg is not { } egg) return;
        swap(egg);
        ShowEgg();
        half.Transform.PunchScale(new(.05f, .05f, 0), .5f, 6);
        Sound.Fire(SwapColorEvent, egg.Transform);
    }

    void ShowEgg()
    {
        topEggImage.Texture = CurrentEgg!.TopSprite;
        bottomEggImage.Texture = CurrentEgg.BottomSprite;
    }
}
