using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>
/// Panel with a reference picture of the model to build. Tapping it enlarges it in the centre of the screen, and another tap moves it back.
/// </summary>
public class PicturePanel : Component
{
    const float MoveTime = .4f;
    const float HideTime = .3f;

    /// <summary>Diagonal offset of the panel while it moves, in canvas units, multiplied by <see cref="scaleAnimation"/>.</summary>
    const float MaxSideOffset = 125;

    /// <summary>Extra scale while the panel enlarges, multiplied by <see cref="scaleAnimation"/>.</summary>
    const float GrowBulge = 1.25f;

    /// <summary>Extra scale while the panel shrinks back to its corner, multiplied by <see cref="scaleAnimation"/>.</summary>
    const float ShrinkBulge = 1.75f;

    /// <summary>Maximum squared difference at which two scales count as equal.</summary>
    const float ScaleTolerance = 1e-10f;

    /// <summary>Curve of the panel's extra offset and scale while it moves, over normalised time (0 to 1).</summary>
    public KeyframeCurve scaleAnimation = new((0, 0), (1, 0));

    public UiImage referenceImage = null!;

    /// <summary>Invisible full-screen tap catcher. While the panel is enlarged, a tap anywhere shrinks it again.</summary>
    public UiImage tapAnywhereMinimize = null!;

    /// <summary>Texture for the small panel, or null to keep the current texture.</summary>
    public Texture? minimizedImage;

    /// <summary>Texture for the enlarged panel, or null to keep the current texture.</summary>
    public Texture? enlargedImage;

    public Vector2 enlargedScale = new(3.3f);

    /// <summary>Name of the sound for enlarging the panel. Empty for no sound.</summary>
    public string enlargeSound = "";

    protected Vector2 originalPosition;
    protected Vector2 originalScale;

    readonly GenerationCounter moveGenerations = new();

    public bool IsEnlarged { get; protected set; }

    public bool IsChangingSize { get; private set; }

    protected Vector2 Scale => Transform.LocalScale.AsVector2();

    /// <summary>Handles a tap on the panel: toggles its size, unless it is already changing.</summary>
    public virtual void OnTap()
    {
        if (!IsChangingSize) ToggleSize();
    }

    /// <summary>Enlarges the panel, or shrinks it back to its corner if it is enlarged.</summary>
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
    /// Shrinks the panel back to its corner if it is enlarged, to make room for something else. Keeps the current texture.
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

    /// <summary>Hides the panel by scaling it down to nothing.</summary>
    public void Hide() => Over(HideTime, t => Transform.LocalScale = new(1 - t), onComplete: () => ShowImages(false));

    /// <summary>Returns whether a screen position is inside the panel.</summary>
    /// <param name="screenPosition">Screen position, in pixels.</param>
    /// <param name="camera">Camera of the canvas, or null for an overlay canvas.</param>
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

    /// <summary>Moves the panel to the centre of the screen and enlarges it.</summary>
    protected void Enlarge()
    {
        if (Vector2.DistanceSquared(Scale, enlargedScale) > ScaleTolerance) RunCoroutine(MoveToPosition(default, enlargedScale, GrowBulge));
    }

    protected void Shrink() => RunCoroutine(MoveToPosition(originalPosition, originalScale, ShrinkBulge));

    protected virtual void ShowImages(bool isShown) => referenceImage.IsEnabled = isShown;

    /// <summary>Called when the panel has finished enlarging or shrinking.</summary>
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

    /// <summary>Coroutine that moves and scales the panel.</summary>
    /// <param name="bulge">Extra scale during the movement, multiplied by <see cref="scaleAnimation"/>.</param>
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
