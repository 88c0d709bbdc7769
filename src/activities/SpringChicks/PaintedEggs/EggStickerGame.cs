using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>
/// Sticker game in which the player recolours the two halves of a large egg and decorates it with stickers. The small egg on the table then
/// shows the result.
/// </summary>
public sealed class EggStickerGame : StickerGame
{
    internal const float SlideTime = .75f;

    const string SwapColorEvent = "play_egg_brick_change_sound";

    /// <summary>Anchored position of the large egg while the sticker game is open.</summary>
    static readonly Vector2 visibleTablePosition = new(0, -160);

    /// <summary>Anchored position of the large egg while it is hidden, below the screen.</summary>
    static readonly Vector2 hiddenTablePosition = new(0, -1500);

    public UiButton backButton = null!;

    /// <summary>Button that toggles the sticker panel.</summary>
    public UiButton toggleArrow = null!;

    /// <summary>Parent of the large egg and its stickers. Slides in from the bottom of the screen.</summary>
    public UiRect table = null!;

    public UiImage topEggImage = null!;
    public UiImage bottomEggImage = null!;

    readonly StickerPanel panel;
    Coroutine? tableSlide;
    bool isTrayFilled;

    public EggStickerGame() => panel = new(this);

    /// <summary>Raised when the player presses the button that toggles the sticker panel.</summary>
    public event Action? OnUIToggled;

    public EggController_EGGS? CurrentEgg { get; private set; }

    public bool IsDecorateMode => Object.IsActive;

    public bool IsUiVisible => panel.IsVisible;

    protected override void OnCreated()
    {
        base.OnCreated();
        hooverButton.Clicked += static () => Sound.Play(SFX.rem_hoover_oneshot);
        backButton.Clicked += EndGame;
        toggleArrow.Clicked += ToggleUI;
    }

    /// <summary>Opens the sticker game for the given egg, including the stickers already on it.</summary>
    public void InitGame(EggController_EGGS egg)
    {
        panel.StopSliding();
        InitGame(bgIndex: 0);
        CurrentEgg = egg;
        TakeStickersFrom(egg);
        hooverButton.IsInteractable = placedStickers.Count > 0;
        ShowEgg();
        panel.SetPanelVisible(isVisible: true);
        SlideTableIn();
    }

    void TakeStickersFrom(EggController_EGGS egg)
    {
        foreach (var sticker in egg.GetStickers())
        {
            sticker.Require<UiImage>().ReceivesTouches = true;
            sticker.Transform.SetParent(stickerContainer.Transform, keepWorld: false);
            sticker.IsTouchable = true;
            placedStickers.Add(sticker);
        }
        egg.ClearStickers();
    }

    void ShowEgg()
    {
        topEggImage.Texture = CurrentEgg!.TopSprite;
        bottomEggImage.Texture = CurrentEgg.BottomSprite;
    }

    void SlideTableIn()
    {
        var offset = hiddenTablePosition - visibleTablePosition;
        Over(ref tableSlide, SlideTime,
            progress => table.AnchoredPosition = visibleTablePosition + offset * (1 - Easing.Back.Out(progress)));
    }

    /// <summary>
    /// Closes the sticker game and transfers the stickers from the large egg to the small one. Discards stickers that are not on the egg
    /// yet.
    /// </summary>
    public override void EndGame()
    {
        if (CurrentEgg is not { } egg) return;
        CurrentEgg = null;
        panel.StopSliding();
        Sound.Play(SFX.stl_sticker_shape);
        MoveStickersTo(egg);
        panel.SetPanelVisible(isVisible: false);
        Slide(ref tableSlide, table, hiddenTablePosition);
        base.EndGame();
    }

    void MoveStickersTo(EggController_EGGS egg)
    {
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
    }

    internal void Slide(ref Coroutine? slide, UiRect element, Vector2 endPosition)
    {
        var startPosition = element.AnchoredPosition;
        var offset = endPosition - startPosition;
        Over(ref slide, SlideTime, progress => element.AnchoredPosition = startPosition + offset * Easing.Back.Out(progress));
    }

    /// <summary>Toggles the sticker panel. Has no effect while the panel is sliding.</summary>
    public void ToggleUI()
    {
        OnUIToggled?.Invoke();
        panel.Toggle();
    }

    public void HandleTopEggTapped() => SwapColour(static egg => egg.IncrementTopEgg(), topEggImage);

    void SwapColour(Action<EggController_EGGS> swap, UiImage eggHalf)
    {
        if (CurrentEgg is not { } egg) return;
        swap(egg);
        ShowEgg();
        eggHalf.Transform.PunchScale(new(.05f, .05f, 0), seconds: .5f, vibrato: 6);
        Sound.RaiseEvent(SwapColorEvent, egg.Transform);
    }

    public void HandleBottomEggTapped() => SwapColour(static egg => egg.IncrementBottomEgg(), bottomEggImage);

    /// <summary>Prompts an idle player: wobbles the stickers in the panel, or nudges the panel if it is hidden.</summary>
    public void HandleTimeout()
    {
        Sound.Play(SFX.rem_mobbi_prompt_01);
        panel.GiveHint();
    }

    /// <summary>Moves a sticker onto the egg if it is beside it, where it would float in the air.</summary>
    protected override void KeepInSight(Sticker sticker)
    {
        // Part of the picture's width and height within which the centre of a sticker is on the egg.
        const float EggFraction = .85f;
        var position = sticker.Transform.LocalPosition.AsVector2();
        float distance = (position / (EggPicture.Size / 2 * EggFraction)).Length();
        if (distance <= 1)
        {
            base.KeepInSight(sticker);
            return;
        }
        var edge = position / distance;
        sticker.Transform.MoveLocalTo(seconds: .3f, x: edge.X, y: edge.Y).WithEase(Ease.OutBack);
    }

    // Fills the sticker panel. The stickers are the same for all eggs.
    protected override void FillTray()
    {
        if (isTrayFilled) return;
        isTrayFilled = true;
        base.FillTray();
    }
}
