namespace Mobbi;

/// <summary>Measures how fast a finger turns something about its upright axis.</summary>
public sealed class SpinTracker(Transform thing, float fingerX = 0)
{
    const float Interval = .05f;

    Quaternion previous = thing.Rotation;
    float previousX = fingerX, timer, velocity;

    /// <summary>To be called in every frame of the drag.</summary>
    /// <returns>Degrees a second; below 0 while the finger goes to the right.</returns>
    public float Measure(float x)
    {
        if ((timer += Time.Delta) <= Interval) return velocity;
        velocity = Angle.Between(thing.Rotation, previous) / timer * (x > previousX ? -1 : 1);
        previous = thing.Rotation;
        previousX = x;
        timer = 0;
        return velocity;
    }
}
