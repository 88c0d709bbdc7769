namespace Mobbi.TrainSetGo;

/// <summary>Creates the paving of a station: slabs along the rails in varying shades.</summary>
static class Paving
{
    /// <summary>Creates the paving in shades between two colours.</summary>
    /// <param name="behind">Number of rows behind the rails.</param>
    /// <param name="halves">Rows in front of the rails, from the rails to the viewer. Each value is the number of slabs on either side of
    /// the middle.</param>
    public static Toy Create(Colour colour, Colour other, int behind, params int[] halves) => new()
    {
        Name = "Paving", Role = RenderRole.Backdrop, Model = Model.Create(mesh =>
        {
            const float SlabSize = 2 * Grid.PegSpacing;
            const float TrackHalfWidth = 1.7f;
            var random = new Random(4);
            for (int row = -behind; row < halves.Length; row++)
            {
                int halfLength = halves[Math.Max(row, 0)];
                float z = Railway.RailsZ + (row < 0 ? TrackHalfWidth : -TrackHalfWidth) - (row + .5f) * SlabSize;
                for (int x = -halfLength; x < halfLength; x++)
                    using (mesh.At((x + .5f) * SlabSize, .04f, z))
                        mesh.In(colour.Mix(other, random.NextSingle()).Shine(.3f)).AddBoxTop(SlabSize, SlabSize, .04f);
            }
        }),
    };
}
