using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Sticker game with a background sheet, a tray of stickers, a vacuum cleaner that clears the sheet, and a button for the next sheet.
/// Inactive while the player is not in the scene. The scene controller plays the sounds of the stickers.
/// </summary>
public class StickerGame : Component
{
    const float ArriveSeconds = .75f;
    const float LeaveSeconds = .35f;

    public UiImage backgroundImage = null!;

    /// <summary>Image of the previous background sheet, which fades out behind the current one.</summary>
    public UiImage previousImage = null!;

    public UiButton hooverButton = null!;
    public UiButton swapBGButton = null!;

    /// <summary>Parent of the stickers on the background sheet.</summary>
    public UiRect stickerContainer = null!;

    /// <summary>
    /// Parent of stickers that are being dragged out of the tray. Covers the same area as <see cref="stickerContainer"/>.
    /// </summary>
    public UiRect stickerDragContainer = null!;

    /// <summary>Panel at the top of the screen, with the sticker tray and the buttons.</summary>
    public UiRect uiPanel = null!;

    public StickersScrollViewController scrollView = null!;

    public List<Texture> backgrounds = [];

    /// <summary>Inactive prefabs of the buttons in the sticker tray, with one list per background sheet.</summary>
    public List<List<StickerUIElement>> stickerCollections = [];

    public Vector2 hiddenPanelPosition = new(0, 400);

    /// <summary>Minimum speed of a released sticker for it to be thrown off-screen, in canvas units per frame.</summary>
    public float minThrowStep = 100;

    /// <summary>
    /// Minimum y position of stickers on the sheet. Stickers that are released lower down move up to it, so that other objects do not hide
    /// them.
    /// </summary>
    public float minStickerY = float.NegativeInfinity;

    protected readonly List<Sticker> placedStickers = [];

    Coroutine? fading;
    Coroutine? sliding;

    public event Action<Sticker>? OnAddSticker, OnRemoveSticker;

    public event Action<StickerGame>? OnCycleBG, OnHooverStickers;

    public IReadOnlyList<Sticker> PlacedStickers => placedStickers;

    public int BackgroundIndex { get; private set; }

    internal Camera Camera => stickerContainer.Root!.Camera!;

    /// <summary>Starts the sticker game with an empty background sheet.</summary>
    /// <param name="bgIndex">Index of the background sheet.</param>
    public virtual void InitGame(int bgIndex)
    {
        RemoveAllStickers();
        BackgroundIndex = bgIndex;
        Object.IsActive = true;
        SetBackground();
        this.Over(ref sliding, ArriveSeconds, progress => uiPanel.AnchoredPosition = hiddenPanelPosition * (1 - Easing.Back.Out(progress)));
    }

    /// <summary>Fades out the sticker game and deactivates it.</summary>
    public virtual void EndGame()
    {
        sliding?.Stop();
        swapBGButton.IsInteractable = false;
        float alpha = backgroundImage.Alpha;
        var position = uiPanel.AnchoredPosition;
        // Use the same coroutine handle as for fading in. If the player returns in time, fading in cancels this coroutine, which would
        // deactivate the game.
        this.Over(ref fading, LeaveSeconds, progress =>
        {
            backgroundImage.Alpha = alpha * (1 - progress);
            previousImage.Alpha = MathF.Min(previousImage.Alpha, 1 - progress);
            uiPanel.AnchoredPosition = position + (hiddenPanelPosition - position) * Easing.Back.In(progress);
        }, () => Object.IsActive = false);
    }

    /// <summary>
    /// Switches to the next background sheet and the tray of stickers that belongs to it. Stickers that are already placed stay on the
    /// screen.
    /// </summary>
    public void CycleBG()
    {
        Sound.Play("sfx_page_turn");
        OnCycleBG?.Invoke(this);
        BackgroundIndex = (BackgroundIndex + 1) % backgrounds.Count;
        SetBackground();
    }

    /// <summary>Clears the background sheet by making the vacuum cleaner suck up all stickers.</summary>
    public void HooverStickers()
    {
        const float PixelsAboveScreen = 500;
        if (stickerContainer.PixelToLocal(new(0, Screen.Height + PixelsAboveScreen)) is not { } pointAboveScreen) return;
        hooverButton.IsInteractable = false;
        OnHooverStickers?.Invoke(this);
        foreach (var sticker in placedStickers)
        {
            if (!sticker.IsOnSheet) continue;
            sticker.IsBeingHoovered = true;
            sticker.Disable();
            StickerVacuum.SuckUp(sticker, pointAboveScreen.Y).WhenEnded(() => RemoveSticker(sticker));
        }
    }

    public void AddSticker(Sticker sticker)
    {
        OnAddSticker?.Invoke(sticker);
        sticker.OnThrownFromScreen += RemoveSticker;
        placedStickers.Add(sticker);
        hooverButton.IsInteractable = true;
    }

    public void RemoveSticker(Sticker sticker)
    {
        if (!placedStickers.Remove(sticker)) return;
        OnRemoveSticker?.Invoke(sticker);
        hooverButton.IsInteractable = placedStickers.Exists(static other => other.IsOnSheet);
        sticker.Object.Destroy();
    }

    public void RemoveAllStickers()
    {
        foreach (var sticker in placedStickers) sticker.Object.Destroy();
        placedStickers.Clear();
        hooverButton.IsInteractable = false;
    }

    /// <summary>
    /// Prompts an idle player: a random sticker wiggles, and the buttons in the tray wobble. Has no effect during a drag.
    /// </summary>
    /// <returns>Whether the player was prompted.</returns>
    public virtual bool TryPrompt()
    {
        if (placedStickers.Exists(static sticker => sticker.IsDragging)) return false;
        placedStickers.RandomElement()?.Wiggle();
        scrollView.Prompt();
        return true;
    }

    /// <summary>
    /// Converts the position of a pointer to a position on the background sheet. Returns null if the pointer does not hit its plane.
    /// </summary>
    internal Vector2? GetSheetPoint(PointerEvent pointer) => stickerDragContainer.PixelToLocal(pointer.Position);

    /// <summary>Moves a sticker back into view if it is off-screen, or covered by the tray, the buttons or other objects.</summary>
    protected internal virtual void KeepInSight(Sticker sticker) => new VisibleSheetArea(this).MoveInside(sticker);

    protected override void OnCreated()
    {
        hooverButton.Clicked += HooverStickers;
        swapBGButton.Clicked += CycleBG;
    }

    protected override void OnEnabled() => Screen.Resized += MoveStickersIntoView;

    protected override void OnDisabled() => Screen.Resized -= MoveStickersIntoView;

    /// <summary>Fills the sticker tray with the stickers of the current background sheet.</summary>
    protected virtual void FillTray() => scrollView.AddAndRandomizeUIElements(stickerCollections[BackgroundIndex]);

    protected virtual void SetBackground()
    {
        float previousAlpha = backgroundImage.Alpha;
        previousImage.Texture = backgroundImage.Texture;
        backgroundImage.Texture = backgrounds[BackgroundIndex];
        FillTray();
        scrollView.ResetScroll();
        swapBGButton.IsInteractable = false;
        this.Over(ref fading, ArriveSeconds, progress =>
        {
            backgroundImage.Alpha = progress;
            // The previous sheet fades late, so that the table does not shine through both.
            previousImage.Alpha = previousAlpha * (1 - progress * progress * progress);
        }, () => swapBGButton.IsInteractable = true);
    }

    // Moves all stickers back into view, after the sheet has adapted to the new size of the screen.
    void MoveStickersIntoView() => After(Time.FrameSeconds, () =>
    {
        foreach (var sticker in placedStickers)
            if (sticker is { IsOnSheet: true, IsDragging: false }) KeepInSight(sticker);
    });
}
