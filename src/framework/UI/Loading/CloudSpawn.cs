namespace Mobbi.UI;

/// <summary>A little cloud that puffs up and is gone.</summary>
public class CloudSpawn : Component
{
    // Seconds.
    const float Growing = .3f, Shrinking = .85f;

    public Vector3 minScale = new(.1f), maxScale = new(.26f);

    /// <summary>Leaves the growing out.</summary>
    public bool startScaleDirection;

    public void Spawn()
    {
        Transform.LocalScale = minScale;
        Object.IsActive = true;
        Run(Puff());
    }

    protected override void OnStarted() => Object.IsActive = false;

    IEnumerator<Wait> Puff()
    {
        if (!startScaleDirection) yield return ScaleTo(maxScale, Growing);
        yield return ScaleTo(minScale, Shrinking);
        Object.IsActive = false;
    }

    Coroutine ScaleTo(Vector3 target, float duration)
    {
        var startScale = Transform.LocalScale;
        return Over(duration, share => Transform.LocalScale = Blend.Lerp(startScale, target, share));
    }
}
