namespace Mobbi;

/// <summary>Blob shadow that keeps the proportions of its initial scale.</summary>
public class ScaledShadow : AbstractBlobShadow
{
    Vector3 originalScale;

    protected override void OnStarted()
    {
        base.OnStarted();
        originalScale = Transform.LocalScale;
    }

    protected override Vector3 GetScale(float size) => originalScale * size;
}
