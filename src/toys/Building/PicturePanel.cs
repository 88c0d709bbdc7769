using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Shows a picture of what to build, small in its place. A tap brings it large before the child, and another one back.</summary>
public class PicturePanel : Component
{
    const float MoveTime = .4f;
    const float HideTime = .3f;

    /// <summary>Units that it swings aside on its way, and shares of its size that it bulges when it grows and when it shrinks.⧉3</summary>
    const float Swing = 125;
    const float GrowBulge = 1.25f;
    const float ShrinkBulge = 1.75f;

    /// <summary>How far it has swung, over a change of size from 0 to 1.</summary>
    public KeyCurve scaleAnimation = new((0, 0), (1, 0));

    /// <summary>The picture, and something over the whole screen that takes touches while it is large.⧉2</summary>
    public UiImage referenceImage = null!;
    public UiImage tapAnywhereMinimize = null!;

    /// <summary>What it shows when it is small, and when it is large, if that is not the same.⧉2</summary>
    public Texture? minimizedImage;
    public Texture? enlargedImage;

    public Vector2 enlargedScale = new(3.3f);

    /// <summary>How it sounds when it grows; silent without a name.</summary>
    public string enlargeSound = "";

    protected Vector2 originalPosition;
    protected Vector2 originalScale;

    readonly RunToken resizeToken = new();

    /// <summary>For whoever wants to draw attention to it.</summary>
    public bool IsEnlarged { get; protected set; }

    public bool IsChangingSize { get; private set; }

    protected Vector2 Scale => Transform.LocalScale.AsVector2();

    /// <summary>A finger has tapped on it.</summary>
    public virtual void OnTap()
    {
        if (!IsChangingSize) ReferenceImageInteraction();
    }

    /// <summary>Opens or closes it.</summary>
    public virtual void ReferenceImageInteraction()
    {
        if (IsEnlarged) Shrink();
        else Enlarge();
        if ((IsEnlarged ? minimizedImage : enlargedImage) is { } texture) referenceImage.Texture = texture;
        if (!IsEnlarged) Sound.Play(enlargeSound);
        Turn(!IsEnlarged);
    }

    /// <summary>Something else wants to be seen.</summary>
    public virtual void MinimizeReferencePanel()
    {
        if (!IsEnlarged) return;
        Shrink();
        Turn(false);
    }

    public virtual void ChangeReferenceImage(Texture? image)
    {
        ShowImages(true);
        referenceImage.Texture = image;
    }

    /// <summary>Puts one in the upper right corner of a screen, as a picture on a card.</summary>
    /// <param name="position">Of that corner, from the corner of the screen.</param>
    public static T AddTo<T>(UiRect screen, Vector2 position, float size, Colour card) where T : PicturePanel, new()
    {
        var catcher = screen.Add("Anywhere").Fill().Add<UiImage>();
        catcher.Alpha = 0;
        var place = screen.Add("Panel", new(size), position - new Vector2(size / 2), new(1, 1));
        place.Pivot = new(.5f);
        place.AnchoredPosition = position - new Vector2(size / 2);
        place.Add<UiImage>().StyleAsPlate(card);
        // White models have to be seen on it too.
        var paper = place.Add("Paper").Fill(new(11, 17, 11, 11)).Add<UiImage>();
        paper.StyleAsPlate(Palette.Sky.Mix(Palette.Milk, .55f));
        paper.SliceScale = .3f;
        paper.ReceivesTouches = false;
        var picture = place.Add("Picture").Fill(new(16, 24, 16, 16)).Add<UiImage>();
        picture.PreservesAspect = true;
        picture.ReceivesTouches = false;

        var panel = place.Add<T>();
        panel.referenceImage = picture;
        panel.tapAnywhereMinimize = catcher;
        panel.scaleAnimation = new((0, 0), (.45f, .14f), (.8f, -.03f), (1, 0));
        catcher.Add<UiButton>().Clicked += panel.OnTap;
        place.Add<UiButton>().Clicked += panel.OnTap;
        return panel;
    }

    public void ShowReferenceImage()
    {
        Transform.LocalScale = new(originalScale, 1);
        ShowImages(true);
    }

    /// <summary>There is nothing left to show.</summary>
    public void Hide() => Over(HideTime, t => Transform.LocalScale = new(1 - t), onComplete: () => ShowImages(false));

    /// <summary>Whether a pixel shows a part of it.</summary>
    /// <param name="camera">The one that it hangs before; none if it lies over the screen.</param>
    public bool ContainsPoint(Vector2 screenPosition, Camera? camera) =>
        this.Get<UiRect>() is { IsActiveAndEnabled: true, Transform.LocalScale.X: > 0 } panel
        && panel.ToLocal(screenPosition, camera.OrNull()) is { } point && panel.Area.Contains(point);

    protected override void OnStarted()
    {
        originalPosition = Transform.LocalPosition.AsVector2();
        originalScale = Scale;
        Turn(false);
    }

    protected void Turn(bool isEnlarged) => IsEnlarged = tapAnywhereMinimize.ReceivesTouches = isEnlarged;

    /// <summary>To the middle of the screen.</summary>
    protected void Enlarge()
    {
        if (Vector2.DistanceSquared(Scale, enlargedScale) > 1e-10f) Run(MoveToPosition(default, enlargedScale));
    }

    protected void Shrink() => Run(MoveToPosition(originalPosition, originalScale));

    protected virtual void ShowImages(bool isShown) => referenceImage.IsEnabled = isShown;

    /// <summary>It has come to its place, large or small.</summary>
    protected virtual void HandleMoveEnd() { }

    IEnumerator<Wait> MoveToPosition(Vector2 position, Vector2 scale)
    {
        var run = resizeToken.Next();
        var fromPosition = Transform.LocalPosition.AsVector2();
        var fromScale = Scale;
        float bulge = IsEnlarged ? ShrinkBulge : GrowBulge;
        IsChangingSize = true;
        for (float time = 0; time < MoveTime; time += Time.Delta)
        {
            float progress = time / MoveTime;
            float swing = scaleAnimation.Evaluate(progress);
            Transform.LocalPosition = new(Vector2.Lerp(fromPosition, position, progress) + new Vector2(swing * Swing), 0);
            Transform.LocalScale = new(Vector2.Lerp(fromScale, scale, progress) + new Vector2(swing * bulge), 1);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        Transform.LocalPosition = new(position, 0);
        Transform.LocalScale = new(scale, 1);
        IsChangingSize = false;
        HandleMoveEnd();
    }
}
