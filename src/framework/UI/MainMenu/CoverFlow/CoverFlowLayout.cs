namespace Mobbi.UI;

/// <summary>Cover flow layout: the centre cell faces the camera, and the cells on either side are turned and set back.</summary>
public class CoverFlowLayout : CollectionViewLayout
{
    /// <summary>Distance between the centre cell and its neighbours, in world units.</summary>
    public float centralGap = 1;

    /// <summary>Distance between adjacent side cells, in world units.</summary>
    public float sideGaps = 1;

    /// <summary>Z coordinate of the centre cell, in world units.</summary>
    public float centralDepth = -2;

    /// <summary>Z coordinate of the side cells, in world units.</summary>
    public float sideDepth = -1.5f;

    /// <summary>Rotation of the side cells around the y axis, in degrees. Mirrored on the left side.</summary>
    public float sideAngles;

    public bool doWrap;

    /// <summary>Multiplier for all horizontal distances between cells.</summary>
    public float dragOffsetMultiplier = 1;

    public override bool IsWrapped => doWrap;

    public void SetCentralGap(float gap) => centralGap = gap;

    public void SetDragOffset(float multiplier) => dragOffsetMultiplier = multiplier;

    public void SetWrap(bool wrap) => doWrap = wrap;

    protected override Vector3 EulerAngle(float indexOffset, int cellIndex) => new(0, sideAngles * Math.Clamp(indexOffset, -1, 1), 0);

    protected override Vector3 Position(float indexOffset, int cellIndex)
    {
        float distance = MathF.Abs(indexOffset);
        float side = indexOffset < 0 ? -1 : 1;
        float x = side * dragOffsetMultiplier * (centralGap * MathF.Min(distance, 1) + sideGaps * MathF.Max(distance - 1, 0));
        float z = distance < 1 ? centralDepth - distance * (centralDepth - sideDepth) : sideDepth;
        return new(x, 0, z);
    }

    protected override Vector3 Scale(float indexOffset, int cellIndex) => Vector3.One;
}
