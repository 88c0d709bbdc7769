namespace Mobbi;

/// <summary>A shadow that keeps the shape that it was given.</summary>
public class ScaledShadow : AbstractBlobShadow
{
    Vector3 originalScale;

    protected override Vector3 ScaleAt(float progress) => originalScale * progress;

    protected override void OnStarted()
    {
        base.OnStarted();
        originalScale = Transform.LocalScale;
    }
}
