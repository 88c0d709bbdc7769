namespace Mobbi.UI;

/// <summary>A little cloud that puffs up and is gone.</summary>
public class CloudSpawn : Component
{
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
        if (!startScaleDirection) yield return Wait.For(Run(ScaleTo(maxScale, Growing)));
        yield return Wait.For(Run(ScaleTo(minScale, Shrinking)));
        Object.IsActive = false;
    }

    IEnumerator<Wait> ScaleTo(Vector3 target, float duration)
    {
        var startScale = Transform.LocalScale;
        for (float time = 0; time < duration;)
        {
            time += Time.Delta;
            Transform.LocalScale = Blend.Between(startScale, target, time / duration);
            yield return Wait.Frame;
        }
    }
}
