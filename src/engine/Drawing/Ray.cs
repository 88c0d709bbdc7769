namespace Toybox;

/// <summary>A half line: from a point, along a way of length one.</summary>
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;
}
