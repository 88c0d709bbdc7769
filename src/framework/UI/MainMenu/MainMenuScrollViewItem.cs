using Mobbi.Analytics;
using Quillmark.Device.Utils;
using Quillmark.UI.Extensions;

namespace Mobbi.UI;

/// <summary>Main menu item with the icon of an activity (mini-game).</summary>
public class MainMenuScrollViewItem : Component
{
    // Scale of the list item while it is touched.
    const float TouchedSize = .95f;

    // Scale of the list item after a long press, when it can be dragged.
    const float LiftedSize = 1.08f;

    const float ShrinkSeconds = .1f;
    const float LiftSeconds = .25f;
    const float ReboundSeconds = .3f;

    public UiImage playpackIcon = null!;
    public UiImage rectangularFrame = null!;
    public UiImage circularFrame = null!;

    public SceneObject rectangularFader = null!;
    public SceneObject circularFader = null!;
    public SceneObject lockIcon = null!;
    public SceneObject dragIcon = null!;
    public SceneObject newContentIcon = null!;

    /// <summary>"Coming soon" badge. Only visible while the activity (mini-game) is not available yet.</summary>
    public SceneObject? comingSoonIcon;

    public RgbaColour normalActivityColor = Utils.ColorFromHex("FFCE00");
    public RgbaColour miniActivityColor = Utils.ColorFromHex("C7B0D5");
    public RgbaColour puzzleColor = Utils.ColorFromHex("1BB8D2");

    IAPProductData model = null!;
    DragIconAnimation dragIconAnimation = null!;
    AssetLoad<Texture>? icon;

    public event Action<SceneObject, IAPProductData>? OnTap;

    public event Action? OnLongPressBegin;

    public event Action? OnTouchEnd;

    public MobbiIAPProductID ID => model.iapProductId;

    public bool HasNewOrUpdatedContent => model.HasNewOrUpdatedContent;

    public void SetModel(IAPProductData product)
    {
        model = product;
        dragIconAnimation = new(dragIcon);
        HideOptionalParts();
        ShowFrame();
        newContentIcon.IsActive = HasNewOrUpdatedContent;
        if (comingSoonIcon is not null) comingSoonIcon.IsActive = model.IsComingSoon;
        // The item may already have shown another activity.
        Unsubscribe();
        Subscribe();
        RunCoroutine(LoadPlaypackIcon());
    }

    void HideOptionalParts()
    {
        SceneObject[] optionalParts =
            [playpackIcon.Object, rectangularFrame.Object, circularFrame.Object, rectangularFader, circularFader, lockIcon];
        foreach (var part in optionalParts) part.IsActive = false;
        dragIconAnimation.HideImmediately();
    }

    // Puzzles have a circular frame, and all other activities a rectangular one.
    void ShowFrame()
    {
        var (frame, fader) = model.isPuzzle ? (circularFrame, circularFader) : (rectangularFrame, rectangularFader);
        frame.Colour = GetFrameColour();
        frame.Object.IsActive = true;
        fader.IsActive = model.IsComingSoon;
    }

    RgbaColour GetFrameColour()
    {
        if (model.isPuzzle) return puzzleColor;
        return model.isMiniPack ? miniActivityColor : normalActivityColor;
    }

    void Subscribe()
    {
        var element = Object.Require<ZeltReorderableListElement>();
        element.OnLongPressBegin += HandleLongPressBegin;
        element.OnTap += HandleTap;
        element.OnTouchBegin += HandleTouchBegin;
        element.OnTouchEnd += HandleTouchEnd;
    }

    public IEnumerator<Wait> LoadPlaypackIcon()
    {
        icon = Assets.LoadAsync<Texture>(model.ImagePath);
        if (!icon.IsDone) yield return Wait.For(icon);
        if (icon.Asset is { } texture)
        {
            playpackIcon.Texture = texture;
            playpackIcon.Object.IsActive = true;
            yield break;
        }
        Log.Warning($"[MainMenuScrollViewItem::LoadPlaypackIcon] No image found for item ({ID})");
        ReleaseIcon();
    }

    public void HandleTouchBegin(ZeltReorderableListElement element, PointerEvent pointer) =>
        ScaleTo(TouchedSize, ShrinkSeconds, Ease.Default);

    public void HandleTap(ZeltReorderableListElement element, PointerEvent pointer)
    {
        if (model.IsComingSoon) playpackIcon.Wobble();
        OnTap?.Invoke(Object, model);
    }

    public void HandleLongPressBegin(ZeltReorderableListElement element, PointerEvent pointer)
    {
        MobileDevice.PerformHapticFeedback();
        OnLongPressBegin?.Invoke();
        AnalyticsService.Current?.Send(AnalyticsEventId.main_menu_reorder_start);
        element.IsReorderable = true;
        ScaleTo(LiftedSize, LiftSeconds, Ease.OutBack);
        ShowDragIcon();
    }

    public void ShowDragIcon() => dragIconAnimation.Show();

    public void HandleTouchEnd(ZeltReorderableListElement element, PointerEvent pointer)
    {
        OnTouchEnd?.Invoke();
        ScaleTo(size: 1, ReboundSeconds, Ease.OutElastic);
        element.IsReorderable = false;
        HideDragIcon();
    }

    public void HideDragIcon() => dragIconAnimation.Hide();

    void ScaleTo(float size, float seconds, Ease ease)
    {
        Tweening.Kill(Transform);
        Transform.ScaleTo(size, seconds).WithEase(ease);
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        ReleaseIcon();
    }

    void Unsubscribe()
    {
        if (Object.Get<ZeltReorderableListElement>() is not { } element) return;
        element.OnLongPressBegin -= HandleLongPressBegin;
        element.OnTap -= HandleTap;
        element.OnTouchBegin -= HandleTouchBegin;
        element.OnTouchEnd -= HandleTouchEnd;
    }

    void ReleaseIcon()
    {
        icon?.Release();
        icon = null;
    }
}
