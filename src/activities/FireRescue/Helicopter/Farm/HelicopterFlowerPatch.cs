namespace Mobbi.FireRescue;

/// <summary>Flower bed whose flowers grow while watered, and shrink again shortly after the water stops.</summary>
public sealed class HelicopterFlowerPatch : Component, IHitByWaterHandler
{
    // Local scale of a fully grown flower.
    const float GrownScale = .35f;

    public List<Transform> flowers = [];

    /// <summary>Delay before the flowers start to shrink without water, in seconds.</summary>
    public float shrinkTimeoutDelay = 1;

    /// <summary>Shrink rate of the flowers without water, in units of scale per second.</summary>
    public float shrinkMultiplier = 1;

    /// <summary>Growth rate of the flowers while watered, in units of scale per second.</summary>
    public float growMultiplier = .5f;

    // Local scale of the flowers. All flowers of a bed have the same size.
    float size;
    bool shrinkTimeout;
    Coroutine? wilting;

    public void HandleHitByWater()
    {
        shrinkTimeout = false;
        After(ref wilting, shrinkTimeoutDelay, () => shrinkTimeout = true);
        if (size < GrownScale) Resize(size + Time.Delta * growMultiplier);
    }

    protected override void OnStarted() => Resize(0);

    protected override void OnLateUpdate()
    {
        if (shrinkTimeout && size > 0) Resize(size - Time.Delta * shrinkMultiplier);
    }

    // Makes the flowers shrink when the mission site becomes active again, because the delay does not continue while the site is inactive.
    protected override void OnDisabled() => shrinkTimeout = true;

    // Sets the size of all flowers, and hides them if nothing is left of them.
    void Resize(float newSize)
    {
        size = newSize;
        foreach (var flower in flowers)
        {
            flower.LocalScale = new(size);
            flower.Object.IsActive = size > 0;
        }
    }
}
