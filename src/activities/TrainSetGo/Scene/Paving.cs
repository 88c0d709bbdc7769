namespace Mobbi.TrainSetGo;

/// <summary>Creates the paving of stations: rows of square slabs along the track.</summary>
static class Paving
{
    /// <summary>Creates the model of a station's paving, whose slabs have random shades between two colours.</summary>
    /// <param name="behind">Number of rows behind the track.</param>
    /// <param name="halves">Rows in front of the track, starting at the track. Each value is half the number of slabs in the row.</param>
    public static Toy CreatePaving(Colour colour, Colour other, int behind, params int[] halves) => new()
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
                    using (mesh.PushTransform((x + .5f) * SlabSize, .04f, z))
                        mesh.SetPaint(colour.Mix(other, random.NextSingle()).WithGloss(.3f))
                            .AddBoxTop(SlabSize, SlabSize, edgeRadius: .04f);
            }
        }),
    };
}
