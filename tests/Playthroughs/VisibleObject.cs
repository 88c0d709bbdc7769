namespace Toybox.Playthroughs;

/// <summary>Appearance of an object in a snapshot.</summary>
/// <param name="Points">Screen positions of some points of the object, as fractions of the screen height.</param>
/// <param name="Colour">Linear RGB colour and opacity.</param>
/// <param name="Content">Text, texture, face or number of particles. Compared with Equals.</param>
readonly record struct VisibleObject(Vector2[] Points, Vector4 Colour = default, object? Content = null)
{
    // Weight of colour and texture changes when snapshots are compared. A complete change counts as a movement by this fraction of the
    // object's size.
    const float RepaintWeight = .25f;

    public float Size => Vector2.Distance(Points.Aggregate(Vector2.Min), Points.Aggregate(Vector2.Max));

    /// <summary>
    /// Returns the difference in appearance from the same object in another snapshot, as a fraction of the screen height.
    /// </summary>
    public float GetDifference(in VisibleObject other)
    {
        bool hasSameContent = Equals(Content, other.Content);
        float repainted = hasSameContent ? MathF.Min(Vector4.Distance(Colour, other.Colour), 1) : 1;
        float difference = repainted * RepaintWeight * Size;
        for (int i = 0; i < Points.Length && i < other.Points.Length; i++)
            difference = MathF.Max(difference, Vector2.Distance(Points[i], other.Points[i]));
        return difference;
    }
}
