namespace Mobbi;

/// <summary>A blot on the ground below somebody. It fades and changes its size as he rises.</summary>
public abstract class AbstractBlobShadow : Component
{
    /// <summary>Who throws the shadow.</summary>
    public Transform? refPositionTransform;

    public Tint shadowColor = Tint.White;

    /// <summary>How far he rises until it is gone, in units.</summary>
    public float cutOffHeight = 1;

    /// <summary>Its size when he is up there, and when he stands.⧉2</summary>
    public float minSize;
    public float maxSize = 1;

    /// <summary>The height of the ground, and how high he stands above it.⧉2</summary>
    public float yPosition;
    public float casterYOffset;

    Tint clearColor;
    Renderer? look;

    public void SetReferencePositionTransform(Transform? transform) => refPositionTransform = transform;

    protected abstract Vector3 ScaleAt(float progress);

    protected override void OnStarted()
    {
        look = this.Get<Renderer>();
        clearColor = shadowColor.WithAlpha(0);
    }

    protected override void OnLateUpdate()
    {
        if (!refPositionTransform.IsAlive()) return;
        var caster = refPositionTransform.Position;
        float risen = Math.Clamp((caster.Y - (yPosition + casterYOffset)) / cutOffHeight, 0, 1);
        look?.Properties.Set(Surface.Colour, Tint.Lerp(shadowColor, clearColor, risen));
        Transform.LocalScale = ScaleAt(maxSize + risen * (minSize - maxSize));
        Transform.Position = caster.With(y: yPosition);
    }
}
