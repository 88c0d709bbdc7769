namespace Mobbi;

/// <summary>
/// A little mark whose place says which printed face shows. Animations slide it from face to face, so only where it rests on one does it
/// count.
/// </summary>
public sealed class FaceSelector(Transform mark)
{
    // The size of a face, as shares of its picture.
    const float ColumnWidth = .25f;
    const float RowHeight = .125f;

    // How far beside a face, as such a share, the mark still lies on it.
    const float Tolerance = 1e-4f;

    // The square of the units that it moves in a frame when it rests.
    const float Rest = 1e-10f;

    Vector3 lastPosition = mark.LocalPosition;

    /// <summary>Once a frame, after animation.</summary>
    /// <returns>The offset of the face in its picture; none while the mark moves or lies between two faces.</returns>
    public Vector2? Read()
    {
        var now = mark.LocalPosition;
        bool rests = Vector3.DistanceSquared(now, lastPosition) < Rest;
        lastPosition = now;
        if (!rests) return null;
        Vector2 offset = new(-100 * now.X, 100 * now.Y);
        return IsOn(offset.X, ColumnWidth) && IsOn(offset.Y, RowHeight) ? offset : null;
    }

    /// <summary>Puts it on a face; see <see cref="HumanExpression"/>.</summary>
    public void SetPosition(Vector3 position) => mark.LocalPosition = position;

    /// <summary>Puts it there as if it had been there before.</summary>
    public void Settle(Vector3 position) => mark.LocalPosition = lastPosition = position;

    static bool IsOn(float offset, float grid)
    {
        float rest = MathF.Abs(offset % grid);
        return rest < Tolerance || rest > grid - Tolerance;
    }
}
