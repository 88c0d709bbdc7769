namespace Toybox.Toys.Playthings;

/// <summary>3D model of a volleyball.</summary>
static class VolleyballModel
{
    /// <summary>
    /// Creates a volleyball. Its surface is divided like the six sides of a cube, with three stripes on each side at right angles to those
    /// of the neighbouring sides.
    /// </summary>
    public static Model Create(Colour colour, Colour secondColour)
    {
        const float HalfMiddleStripe = .36f;
        return BallModels.Create(Palette.Milk, cellSize: .07f,
        [
            new(position => HalfMiddleStripe - GetOffsetFromMiddleStripe(position), colour),
            new(position => HalfMiddleStripe + GetOffsetFromMiddleStripe(position), secondColour),
        ]);
    }

    // Returns the offset, from -1 to 1, from the middle stripe on the side of a volleyball that contains the position.
    static float GetOffsetFromMiddleStripe(Vector3 position)
    {
        var size = Vector3.Abs(position);
        if (size.X > size.Y && size.X > size.Z) return position.Y / size.X;
        if (size.Y > size.Z) return position.Z / size.Y;
        return position.X / size.Z;
    }
}
