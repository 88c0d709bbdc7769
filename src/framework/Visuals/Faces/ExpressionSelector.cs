namespace Mobbi;

/// <summary>
/// Selects a facial expression by the local position of a marker that animations can move. Positions between two expressions are ignored.
/// </summary>
public sealed class ExpressionSelector(Transform marker)
{
    // Width of a facial expression in the face texture, as a fraction of the texture width.
    const float ColumnWidth = .25f;
    const float RowHeight = .125f;

    // Position tolerance for the marker when it selects an expression, as a fraction of the face texture.
    const float Tolerance = 1e-4f;

    // Squared movement threshold below which the marker that selects the expression is considered at rest, per frame.
    const float MaxSquaredMovement = 1e-10f;

    // Factor that converts the position of the marker to an offset in the face texture.
    const float OffsetPerUnit = 100;

    Vector3 lastPosition = marker.LocalPosition;

    /// <summary>Selects a facial expression by moving the marker. The face changes one frame later, when the marker is at rest.</summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    public void Select(Vector3 expression) => marker.LocalPosition = expression;

    /// <summary>Selects a facial expression without waiting a frame for the marker to come to rest.</summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    public void SelectImmediately(Vector3 expression)
    {
        lastPosition = expression;
        marker.LocalPosition = expression;
    }

    /// <summary>
    /// Returns the texture offset of the selected facial expression. Null while the marker is moving or between two expressions. Call this
    /// once per frame, after the animation.
    /// </summary>
    public Vector2? ReadExpressionOffset()
    {
        var position = marker.LocalPosition;
        bool isResting = HasComeToRest(position);
        lastPosition = position;
        if (!isResting) return null;
        // The marker moves to the left for a column further to the right.
        Vector2 offset = new(-OffsetPerUnit * position.X, OffsetPerUnit * position.Y);
        bool isOnExpression = IsMultipleOf(offset.X, ColumnWidth) && IsMultipleOf(offset.Y, RowHeight);
        return isOnExpression ? offset : null;
    }

    bool HasComeToRest(Vector3 position) => Vector3.DistanceSquared(position, lastPosition) < MaxSquaredMovement;

    static bool IsMultipleOf(float value, float step)
    {
        float remainder = MathF.Abs(value % step);
        return remainder < Tolerance || remainder > step - Tolerance;
    }
}
