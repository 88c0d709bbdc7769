namespace Mobbi.UI;

/// <summary>The cell in the middle stands close and faces the viewer; the others stand beside it, turned and set back.</summary>
public class CoverFlowLayout : CollectionViewLayout
{
    /// <summary>Units from the middle to the cells beside it.</summary>
    public float centralGap = 1;

    /// <summary>Units from one cell to the next further out.</summary>
    public float sideGaps = 1;

    /// <summary>Where cells stand along z, in the middle and at the sides.</summary>
    public float centralDepth = -2, sideDepth = -1.5f;

    /// <summary>Degrees by which those at the sides are turned.</summary>
    public float sideAngles;

    public bool doWrap;

    /// <summary>Stretches all ways to the side.</summary>
    public float dragOffsetMultiplier = 1;

    public override bool IsWrapped => doWrap;

    public void SetCentralGap(float gap) => centralGap = gap;

    public void SetDragOffset(float multiplier) => dragOffsetMultiplier = multiplier;

    public void SetWrap(bool wrap) => doWrap = wrap;

    protected override Vector3 EulerAngle(float indexOffset, int cellIndex) => new(0, sideAngles * Math.Clamp(indexOffset, -1, 1), 0);

    protected override Vector3 Position(float indexOffset, int cellIndex)
    {
        float away = MathF.Abs(indexOffset), side = indexOffset < 0 ? -1 : 1,
            x = side * dragOffsetMultiplier * (centralGap * MathF.Min(away, 1) + sideGaps * MathF.Max(away - 1, 0)),
            z = away < 1 ? centralDepth - away * (centralDepth - sideDepth) : sideDepth;
        return new(x, 0, z);
    }

    protected override Vector3 Scale(float indexOffset, int cellIndex) => Vector3.One;
}
