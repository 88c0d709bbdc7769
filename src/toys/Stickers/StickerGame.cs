using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// A sheet to put stickers on, with a tray of them, a vacuum that clears the sheet, and a button that changes it. It sleeps between two
/// visits, and is silent: whoever runs the scene listens to its events.
/// </summary>
public class StickerGame : Component
{
    const float ArriveSeconds = .75f;
    const float LeaveSeconds = .35f;

    public UiImage backgroundImage = null!;

    public UiButton hooverButton = null!;
    public UiButton swapBGButton = null!;

    /// <summary>Holds the stickers that lie on the sheet.</summary>
    public UiRect stickerContainer = null!;

    /// <summary>Holds a sticker on its way out of the tray. It covers the same place as the other.</summary>
    public UiRect stickerDragContainer = null!;

    /// <summary>Tray and buttons. They hang down from the upper edge.</summary>
    public UiRect uiPanel = null!;

    public StickersScrollViewController scrollView = null!;

    public List<Texture> backgrounds = [];

    /// <summary>What the tray offers with each sheet: sleeping buttons, to be copied.</summary>
    public List<List<StickerUIElement>> stickerCollections = [];

    public Vector2 hiddenPanelPosition = new(0, 400);

    /// <summary>A sticker that moved further than this in the last step before the finger left is flung.</summary>
    public float flingStep = 100;

    /// <summary>Something stands before the sheet, and would hide stickers that are let go lower: they come up again to there.</summary>
    public float minStickerY = float.NegativeInfinity;

    protected readonly List<Sticker> placedStickers = [];

    Coroutine? fading;
    Coroutine? sliding;

    public event Action<Sticker>? OnAddSticker, OnRemoveSticker;

    public event Action<StickerGame>? OnCycleBG, OnHooverStickers;

    public IReadOnlyList<Sticker> PlacedStickers => placedStickers;

    public int BackgroundIndex { get; private set; }

    internal Camera Camera => stickerContainer.Root!.Camera!;

    /// <summary>Begins with an empty sheet.</summary>
    public virtual void InitGame(int bgIndex)
    {
        RemoveAllStickers();
        BackgroundIndex = bgIndex;
        Object.IsActive = true;
        SetBackground();
        this.Over(ref sliding, ArriveSeconds, progress => uiPanel.AnchoredPosition = hiddenPanelPosition * (1 - Easing.Back.Out(progress)));
    }

    /// <summary>Fades away and goes to sleep.</summary>
    public virtual void DeinitGame()
    {
        sliding?.Stop();
        swapBGButton.IsInteractable = false;
        float alpha = backgroundImage.Alpha;
        var position = uiPanel.AnchoredPosition;
        // The handle is that of fading in: whoever comes back meanwhile ends this, and nobody switches the new sheet off.
        this.Over(ref fading, LeaveSeconds, progress =>
        {
            backgroundImage.Alpha = alpha * (1 - progress);
            uiPanel.AnchoredPosition = position + (hiddenPanelPosition - position) * Easing.Back.In(progress);
        }, () => Object.IsActive = false);
    }

    /// <summary>The next sheet, and its stickers in the tray. What lies there stays.</summary>
    public void CycleBG()
    {
        Sound.Play("sfx_page_turn");
        OnCycleBG?.Invoke(this);
        BackgroundIndex = (BackgroundIndex + 1) % backgrounds.Count;
        SetBackground();
    }

    /// <summary>All that lie on the sheet fly up and away.</summary>
    public void HooverStickers()
    {
        hooverButton.IsInteractable = false;
        OnHooverStickers?.Invoke(this);
        foreach (var sticker in placedStickers)
        {
            if (!sticker.IsOnSheet) continue;
            sticker.IsBeingHoovered = true;
            sticker.Disable();
            if (stickerContainer.ToLocal(new(0, Screen.Height + 500)) is { } above) SuckUp(sticker, above.Y);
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

    /// <summary>Invites the child: a sticker wiggles, and so do the buttons. Not while one is being dragged.</summary>
    /// <returns>Whether it did.</returns>
    public virtual bool Prompt()
    {
        if (placedStickers.Exists(static sticker => sticker.IsDragging)) return false;
        placedStickers.RandomElement()?.Signal();
        scrollView.Prompt();
        return true;
    }

    /// <summary>The point of the sheet that a finger shows.</summary>
    internal Vector2? SheetPointOf(PointerEvent pointer) => stickerDragContainer.ToLocal(pointer.Position);

    /// <summary>
    /// One that lies behind the tray or a button, or beside the picture, comes out from there: nobody could take hold of it again.
    /// </summary>
    internal void KeepInSight(Sticker sticker)
    {
        var target = sticker.Transform;
        var position = target.LocalPosition;
        for (int i = 0; i < 20 && IsOutOfReach(position); i++) position.X *= .95f;
        if (position != target.LocalPosition) target.MoveLocalTo(.3f, x: position.X).Eased(Ease.OutBack);
        if (target.LocalPosition.Y < minStickerY) target.MoveLocalTo(.3f, y: minStickerY).Eased(Ease.OutBack);
        float half = sticker.Get<UiRect>()!.Height * sticker.IdentityScale.Y / 2;
        float edge = stickerContainer.Transform.PointFromWorld(uiPanel.Transform.PointToWorld(new(uiPanel.Area.Min, 0))).Y;
        if (target.LocalPosition.Y + half / 2 > edge) target.MoveLocalTo(.3f, y: edge - half).Eased(Ease.OutBack);
    }

    bool IsOutOfReach(Vector3 position) => Camera.ToScreen(stickerContainer.Transform.PointToWorld(position)).AsVector2() is var pixel
        && (pixel.X < 0 || pixel.X > Screen.Width || Pointers.HitsAt(pixel) is [{ Layer: >= Pointers.TopLayer }, ..]);

    protected override void OnCreated()
    {
        hooverButton.Clicked += HooverStickers;
        swapBGButton.Clicked += CycleBG;
    }

    protected override void OnEnabled() => Screen.Resized += CallBackStickers;

    protected override void OnDisabled() => Screen.Resized -= CallBackStickers;

    /// <summary>Fills the tray for the sheet of now.</summary>
    protected virtual void FillTray() => scrollView.AddAndRandomizeUIElements(stickerCollections[BackgroundIndex]);

    protected virtual void SetBackground()
    {
        backgroundImage.Texture = backgrounds[BackgroundIndex];
        FillTray();
        scrollView.ResetScroll();
        swapBGButton.IsInteractable = false;
        this.Over(ref fading, ArriveSeconds, progress => backgroundImage.Alpha = progress, () => swapBGButton.IsInteractable = true);
    }

    // As soon as the sheet has its new size.
    void CallBackStickers() => After(Time.Step, () =>
    {
        foreach (var sticker in placedStickers)
            if (sticker is { IsOnSheet: true, IsDragging: false }) KeepInSight(sticker);
    });

    /// <summary>The way of one sticker into the vacuum. However it ends, the sticker is gone then.</summary>
    protected virtual Tweener SuckUp(Sticker sticker, float height)
    {
        var target = sticker.Transform;
        float seconds = Chance.Range(1, 2f);
        return Tweening.Sequence(sticker)
            .Append(target.MoveLocalTo(target.LocalPosition with { Y = height, Z = 0 }, seconds).Eased(Ease.InExpo))
            .Join(target.RotateLocalTo(target.LocalAngles + new Vector3(0, 0, Chance.Range(-90, 90f)), seconds / 2))
            .Join(target.PunchAbout(Camera.Transform.Forward, Chance.Happens(.5f) ? 8 : -8, .75f * seconds, 13, .5f))
            .WhenKilled(() => RemoveSticker(sticker));
    }
}
