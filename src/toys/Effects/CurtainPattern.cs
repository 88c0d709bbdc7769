namespace Toybox.Toys.Effects;

/// <summary>Arrangement of the shapes on a curtain, in overlapping rows. Lengths are in model units.</summary>
/// <param name="shapeHalfWidth">Half the width of a shape.</param>
/// <param name="height">Height of the curtain.</param>
sealed class CurtainPattern(float shapeHalfWidth, float height)
{
    /// <summary>Number of different shapes on the curtain.</summary>
    public const int VariantCount = 12;

    /// <summary>Vertical distance between two rows.</summary>
    const float RowHeight = .96f;

    /// <summary>Distance by which each row lies in front of the row above it.</summary>
    const float RowDepth = .45f;

    /// <summary>Height of the rows above the upper edge of the curtain.</summary>
    const float TopOverhang = 2.4f;

    /// <summary>Returns the positions and variants of all shapes. Every other row is shorter, so that the edge is ragged.</summary>
    /// <param name="leftEnd">X position at which the rows end on the left.</param>
    /// <param name="rightEdge">X position of the right edge of the picture.</param>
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
