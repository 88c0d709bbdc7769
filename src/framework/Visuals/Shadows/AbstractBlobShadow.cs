namespace Mobbi;

/// <summary>Base class for blob shadows on the ground below an object. The shadow fades and changes its size as the object rises.</summary>
public abstract class AbstractBlobShadow : Component
{
    /// <summary>Object that casts the blob shadow.</summary>
    public Transform? refPositionTransform;

    public RgbaColour shadowColor = RgbaColour.White;

    /// <summary>Height above the ground from which the object casts no shadow, in units.</summary>
    public float cutOffHeight = 1;

    /// <summary>Scale of the shadow when the object is at <see cref="cutOffHeight"/>.</summary>
    public float minSize;

    /// <summary>Scale of the shadow when the object is on the ground.</summary>
    public float maxSize = 1;

    /// <summary>Y coordinate of the ground, in world space.</summary>
    public float yPosition;

    /// <summary>Height of the object's pivot above the ground when the object stands on it, in units.</summary>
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

    /// <summary>Converts the size of the shadow to its local scale.</summary>
    /// <param name="size">Size for the current height of the object, between <see cref="minSize"/> and <see cref="maxSize"/>.</param>
    protected abstract Vector3 GetScale(float size);

    public void SetReferencePositionTransform(Transform? transform) => refPositionTransform = transform;
}
