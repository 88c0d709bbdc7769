namespace Mobbi.FireRescue;

/// <summary>Flowers that come up where the water falls, and go again a moment after it has stopped.</summary>
public sealed class HelicopterFlowerPatch : Component, IHitByWaterHandler
{
    const float Grown = .35f;

    public List<Transform> flowers = [];

    /// <summary>Seconds without water until they wilt.</summary>
    public float shrinkTimeoutDelay = 1;

    /// <summary>Of their size in a second.⧉2</summary>
    public float shrinkMultiplier = 1;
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
            if (flower.LocalScale.X < Grown) flower.LocalScale += new Vector3(Time.Delta * growMultiplier);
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
            if (!flower.Object.IsActive) return;
            flower.LocalScale -= new Vector3(Time.Delta * shrinkMultiplier);
            if (flower.LocalScale.X <= 0) flower.Object.IsActive = false;
        }
    }

    // Whoever left in the rain finds a bare patch again.
    protected override void OnDisabled() => shrinkTimeout = true;
}
