namespace Mobbi.UI;

/// <summary>Small cloud that the plane on the loading screen leaves behind. It grows, shrinks and disappears.</summary>
public class CloudSpawn : Component
{
    const float GrowSeconds = .3f;
    const float ShrinkSeconds = .85f;

    public Vector3 minScale = new(.1f);
    public Vector3 maxScale = new(.26f);

    /// <summary>Whether the cloud only shrinks, without growing first.</summary>
    public bool startScaleDirection;

    protected override void OnStarted() => Object.IsActive = false;

    public void Spawn()
    {
        Transform.LocalScale = minScale;
        Object.IsActive = true;
        RunCoroutine(GrowAndShrink());
    }

    IEnumerator<Wait> GrowAndShrink()
    {
        if (!startScaleDirection) yield return ScaleTo(maxScale, GrowSeconds);
        yield return ScaleTo(minScale, ShrinkSeconds);
        Object.IsActive = false;
    }

    Coroutine ScaleTo(Vector3 target, float duration)
    {
        var startScale = Transform.LocalScale;
        return Over(duration, t => Transform.LocalScale = Blend.Lerp(startScale, target, t));
    }
}
