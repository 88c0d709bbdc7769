namespace Mobbi;

/// <summary>Blob shadow that keeps its original proportions, for instance an oval.</summary>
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
