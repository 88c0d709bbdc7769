using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>
/// Panel with a picture of the model to build. A tap enlarges the panel in the middle of the screen, and another tap moves it back.
/// </summary>
public class PicturePanel : Component
{
    const float MoveTime = .4f;
    const float HideTime = .3f;

    /// <summary>Sideways offset of the panel for a <see cref="scaleAnimation"/> of 1, in canvas units.</summary>
    const float MaxSideOffset = 125;

    /// <summary>Maximum extra scale during the enlargement of the panel, which is multiplied by <see cref="scaleAnimation"/>.</summary>
    const float GrowBulge = 1.25f;

    /// <summary>
    /// Maximum extra scale during the return of the panel to its corner, which is multiplied by <see cref="scaleAnimation"/>.
    /// </summary>
    const float ShrinkBulge = 1.75f;

    /// <summary>Squared difference below which two scales are considered equal.</summary>
    const float ScaleTolerance = 1e-10f;

    /// <summary>Curve of the panel's additional offset and scale during a movement, over normalised time.</summary>
    public KeyframeCurve scaleAnimation = new((0, 0), (1, 0));

    public UiImage referenceImage = null!;

    /// <summary>Invisible full-screen image that receives taps while the panel is enlarged. A tap minimises the panel.</summary>
    public UiImage tapAnywhereMinimize = null!;

    /// <summary>Texture of the panel while it is small, or null to keep the current texture.</summary>
    public Texture? minimizedImage;

    /// <summary>Texture of the panel while it is enlarged, or null to keep the current texture.</summary>
    public Texture? enlargedImage;

    public Vector2 enlargedScale = new(3.3f);

    /// <summary>Name of the sound that plays when the panel is enlarged. Empty for no sound.</summary>
    public string enlargeSound = "";

    protected Vector2 originalPosition;
    protected Vector2 originalScale;

    readonly GenerationCounter moveGenerations = new();

    public bool IsEnlarged { get; protected set; }

    public bool IsChangingSize { get; private set; }

    protected Vector2 Scale => Transform.LocalScale.AsVector2();

    /// <summary>Enlarges the picture panel, or moves it back if it is enlarged. Called when the panel is tapped.</summary>
    public virtual void OnTap()
    {
        if (!IsChangingSize) ToggleSize();
    }

    /// <summary>Enlarges the picture panel, or moves it back to its corner if it is enlarged.</summary>
    public virtual void ToggleSize()
    {
        if (IsEnlarged)
        {
            Shrink();
            ReplaceTexture(minimizedImage);
        }
        else
        {
            Enlarge();
            ReplaceTexture(enlargedImage);
            Sound.Play(enlargeSound);
        }
        SetEnlarged(!IsEnlarged);
    }

    /// <summary>
    /// Moves the picture panel back to its corner if it is enlarged, to make room for something else. The panel keeps its texture.
    /// </summary>
    public virtual void MinimizeReferencePanel()
    {
        if (!IsEnlarged) return;
        Shrink();
        SetEnlarged(false);
    }

    public virtual void ChangeReferenceImage(Texture? image)
    {
        ShowImages(true);
        referenceImage.Texture = image;
    }

    public void ShowReferenceImage()
    {
        Transform.LocalScale = new(originalScale, 1);
        ShowImages(true);
    }

    /// <summary>Shrinks the picture panel until it disappears.</summary>
    public void Hide() => Over(HideTime, t => Transform.LocalScale = new(1 - t), onComplete: () => ShowImages(false));

    /// <summary>Returns whether the picture panel covers a point on the screen.</summary>
    /// <param name="screenPosition">Point on the screen, in pixels.</param>
    /// <param name="camera">Camera of the canvas, or null if the canvas is an overlay.</param>
    public bool ContainsPoint(Vector2 screenPosition, Camera? camera)
    {
        var panel = this.Get<UiRect>();
        if (panel is not { IsActiveAndEnabled: true, Transform.LocalScale.X: > 0 }) return false;
        var point = panel.PixelToLocal(screenPosition, camera.AliveOrNull());
        return point.HasValue && panel.Area.Contains(point.Value);
    }

    protected override void OnStarted()
    {
        originalPosition = Transform.LocalPosition.AsVector2();
        originalScale = Scale;
        SetEnlarged(false);
    }

    protected void SetEnlarged(bool isEnlarged)
    {
        tapAnywhereMinimize.ReceivesTouches = isEnlarged;
        IsEnlarged = isEnlarged;
    }

    /// <summary>Moves the picture panel to the middle of the screen and enlarges it.</summary>
    protected void Enlarge()
    {
        if (Vector2.DistanceSquared(Scale, enlargedScale) > ScaleTolerance) RunCoroutine(MoveToPosition(default, enlargedScale, GrowBulge));
    }

    protected void Shrink() => RunCoroutine(MoveToPosition(originalPosition, originalScale, ShrinkBulge));

    protected virtual void ShowImages(bool isShown) => referenceImage.IsEnabled = isShown;

    /// <summary>Called when the picture panel has been enlarged or has returned to its corner.</summary>
    protected virtual void HandleMoveEnd() { }

    void ReplaceTexture(Texture? texture)
    {
        if (texture is not null) referenceImage.Texture = texture;
    }

    void SetPlace(Vector2 position, Vector2 scale)
    {
        Transform.LocalPosition = new(position, 0);
        Transform.LocalScale = new(scale, 1);
    }

    /// <summary>Coroutine that moves and resizes the picture panel.</summary>
    /// <param name="bulge">Extra scale during the movement, which is multiplied by <see cref="scaleAnimation"/>.</param>
    IEnumerator<Wait> MoveToPosition(Vector2 position, Vector2 scale, float bulge)
    {
        var generation = moveGenerations.StartNew();
        var startPosition = Transform.LocalPosition.AsVector2();
        var startScale = Scale;
        IsChangingSize = true;
        for (float time = 0; time < MoveTime; time += Time.Delta)
        {
            float progress = time / MoveTime;
            float curve = scaleAnimation.Evaluate(progress);
            SetPlace(Vector2.Lerp(startPosition, position, progress) + new Vector2(curve * MaxSideOffset),
                Vector2.Lerp(startScale, scale, progress) + new Vector2(curve * bulge));
            yield return Wait.NextFrame;
            if (!generation.IsCurrent) yield break;
        }
        SetPlace(position, scale);
        IsChangingSize = false;
        HandleMoveEnd();
    }
}
