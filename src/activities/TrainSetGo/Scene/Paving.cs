namespace Mobbi.TrainSetGo;

/// <summary>Creates the paving of stations: rows of square slabs along the track.</summary>
static class Paving
{
    /// <summary>Creates the paving of a station, with rows of equal length.</summary>
    /// <param name="halfLength">Half the number of slabs per row.</param>
    public static Toy CreatePaving(Colour colour, Colour other, int rowsBehindTrack, int rowsInFront, int halfLength) =>
        CreatePaving(colour, other, rowsBehindTrack, [.. Enumerable.Repeat(halfLength, rowsInFront)]);

    /// <summary>Creates the paving of a station, with slabs in random shades between two colours.</summary>
    /// <param name="rowsBehindTrack">Number of rows behind the track.</param>
    /// <param name="halfLengths">Half the number of slabs for each row in front of the track, from the track towards the camera.</param>
    public static Toy CreatePaving(Colour colour, Colour other, int rowsBehindTrack, params int[] halfLengths) => new()
    {
        Name = "Paving", Role = RenderRole.Backdrop, Model = Model.Create(mesh =>
        {
            const float SlabSize = 2 * Grid.PegSpacing;
            const float TrackHalfWidth = 1.7f;
            var random = new Random(4);
            for (int row = -rowsBehindTrack; row < halfLengths.Length; row++)
            {
                int halfLength = halfLengths[Math.Max(row, 0)];
                float z = Railway.RailsZ + (row < 0 ? TrackHalfWidth : -TrackHalfWidth) - (row + .5f) * SlabSize;
                for (int x = -halfLength; x < halfLength; x++)
                    using (mesh.PushTransform((x + .5f) * SlabSize, .04f, z))
                        mesh.SetPaint(colour.Mix(other, random.NextSingle()).WithGloss(.3f))
                            .AddBoxTop(SlabSize, SlabSize, edgeRadius: .04f);
            }
        }),
    };
}
