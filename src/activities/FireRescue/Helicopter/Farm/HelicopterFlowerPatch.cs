namespace Mobbi.FireRescue;

/// <summary>Component for a flower bed whose flowers grow while water hits it, and shrink again shortly after the water stops.</summary>
public sealed class HelicopterFlowerPatch : Component, IHitByWaterHandler
{
    // Local scale of a fully grown flower.
    const float GrownScale = .35f;

    public List<Transform> flowers = [];

    /// <summary>Time without water after which the flowers in the bed start to shrink, in seconds.</summary>
    public float shrinkTimeoutDelay = 1;

    /// <summary>Speed at which the flowers in the bed shrink without water, in units of scale per second.</summary>
    public float shrinkMultiplier = 1;
    /// <summary>Speed at which the flowers in the bed grow while they are watered, in units of scale per second.</summary>
    public float growMultiplier = .5f;

    bool shrinkTimeout;
    Coroutine? wilting;

    public void HandleHitByWater()
    {
        shrinkTimeout = false;
        After(ref wilting, shrinkTimeoutDelay, () => shrinkTimeout = true);
        foreach (var flower in flowers)
        {
            flower.Object.IsActive = true;
            if (flower.LocalScale.X < GrownScale) flower.LocalScale += new Vector3(Time.Delta * growMultiplier);
        }
    }

    protected override void OnStarted()
    {
        foreach (var flower in flowers)
        {
            flower.LocalScale = Vector3.Zero;
            flower.Object.IsActive = false;
        }
    }

    protected override void OnLateUpdate()
    {
        if (!shrinkTimeout) return;
        foreach (var flower in flowers)
        {
            // The flowers of a bed have the same size. If one of them is hidden, all are.
            if (!flower.Object.IsActive) break;
            flower.LocalScale -= new Vector3(Time.Delta * shrinkMultiplier);
            if (flower.LocalScale.X <= 0) flower.Object.IsActive = false;
        }
    }

    // Makes the flowers shrink when the mission site becomes active again, because the delay does not continue while the site is inactive.
    protected override void OnDisabled() => shrinkTimeout = true;
}
