namespace Mobbi;

/// <summary>
/// Base class for blob shadows on the ground below an object. When the object rises, the shadow fades and changes its size.
/// </summary>
public abstract class AbstractBlobShadow : Component
{
    /// <summary>Object that casts the blob shadow.</summary>
    public Transform? refPositionTransform;

    public RgbaColour shadowColor = RgbaColour.White;

    /// <summary>Height of the object above the ground at or above which the shadow is invisible, in units.</summary>
    public float cutOffHeight = 1;

    /// <summary>Scale of the blob shadow while the object is at <see cref="cutOffHeight"/>.</summary>
    public float minSize;

    /// <summary>Scale of the blob shadow while the object is on the ground.</summary>
    public float maxSize = 1;

    /// <summary>Y coordinate of the ground on which the shadow lies.</summary>
    public float yPosition;

    /// <summary>Height of the object's pivot above the ground while the object stands on it, in units.</summary>
    public float casterYOffset;

    RgbaColour clearColor;
    Renderer? renderer;

    protected override void OnStarted()
    {
        renderer = this.Get<Renderer>();
        clearColor = shadowColor.WithAlpha(0);
    }

    protected override void OnLateUpdate()
    {
        if (!refPositionTransform.IsAlive()) return;
        var casterPosition = refPositionTransform.Position;
        float height = casterPosition.Y - (yPosition + casterYOffset);
        float heightFraction = Math.Clamp(height / cutOffHeight, 0, 1);
        renderer?.Properties.Set(Surface.Colour, RgbaColour.Lerp(shadowColor, clearColor, heightFraction));
        Transform.LocalScale = GetScale(maxSize + heightFraction * (minSize - maxSize));
        Transform.Position = casterPosition.With(y: yPosition);
    }

    /// <summary>Returns the local scale of the shadow.</summary>
    /// <param name="size">Size of the shadow for the current height of the object, from <see cref="minSize"/> to <see
    /// cref="maxSize"/>.</param>
    protected abstract Vector3 GetScale(float size);

    public void SetReferencePositionTransform(Transform? transform) => refPositionTransform = transform;
}
