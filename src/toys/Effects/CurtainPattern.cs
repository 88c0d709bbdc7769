namespace Toybox.Toys.Effects;

/// <summary>Layout of the shapes on a curtain, in overlapping rows. Lengths are in model units.</summary>
/// <param name="shapeHalfWidth">Half the width of a shape.</param>
/// <param name="height">Height of the curtain.</param>
sealed class CurtainPattern(float shapeHalfWidth, float height)
{
    /// <summary>Number of shape variants.</summary>
    public const int VariantCount = 12;

    /// <summary>Vertical spacing of the rows.</summary>
    const float RowHeight = .96f;

    /// <summary>Depth offset of each row, in front of the row above it.</summary>
    const float RowDepth = .45f;

    /// <summary>Extra height that is filled with rows in addition to the height of the curtain.</summary>
    const float TopOverhang = 2.4f;

    /// <summary>Returns the position and variant of each shape. Every other row is shorter, for a ragged edge.</summary>
    /// <param name="leftEnd">X position of the left end of the rows.</param>
    /// <param name="rightEdge">X position of the image's right edge.</param>
    public IEnumerable<(Vector3 Position, int Variant)> LayOut(float leftEnd, float rightEdge)
    {
        float shapeSpacing = 1.5f * shapeHalfWidth;
        float rightMargin = 1.25f * shapeHalfWidth;
        float oddRowShift = .55f * shapeHalfWidth;
        int count = 0;
        for (int row = 0; row * RowHeight < height + TopOverhang; row++)
        {
            float rightEnd = rightEdge - rightMargin - oddRowShift * (row % 2);
            for (float x = rightEnd; x > leftEnd; x -= shapeSpacing)
            {
                yield return (new(x, height - 1 - row * RowHeight, -RowDepth * row), ChooseVariant(count, row));
                count++;
            }
        }
    }

    // Returns the variant of a shape. Neighbouring shapes differ, both in the same row and between rows.
    static int ChooseVariant(int count, int row) => (5 * count / 2 + row) % VariantCount;
}
