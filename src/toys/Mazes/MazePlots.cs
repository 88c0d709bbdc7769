using Mobbi.Mazes;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Mazes;

/// <summary>
/// The land between the roads of a maze, seen from above. Each plot fills its cell, so that neighbours grow together to quiet blocks, and what
/// stands out is the road.
/// </summary>
public static class MazePlots
{
    /// <summary>A picture of a plot is so many plots wide: crowns and roofs may stand over.</summary>
    public const float PictureSize = 1.7f;

    /// <summary>The width of a plot.</summary>
    public const float Wide = 4;

    /// <summary>From so high up one sees both the roofs and the doors.</summary>
    const float Pitch = 52;

    /// <summary>So deep, it looks as high as wide.</summary>
    public static readonly float Deep = Wide / MathF.Sin(float.DegreesToRadians(Pitch));

    // A hair wider than its cell: between neighbours no road may shine through.
    public static Model Plain(Colour top, Colour edge) => Flats.Draw(b =>
    {
        b.In(edge.Shine(.1f)).Box(0, -.23f, 0, new(1.02f * Wide, .4f, 1.02f * Deep), .02f, 1);
        b.In(top.Shine(.1f)).Box(0, -.03f, 0, new(1.02f * Wide, .06f, 1.02f * Deep), .01f, 1);
    });

    /// <param name="one">Like the other, this is a plot with nothing on it. They share what the landmarks leave of a hundred.</param>
    /// <param name="landmarks">They stand on the first kind of plot.</param>
    public static FilledPieceList Theme(string name, Model one, Model other, params (int Weight, Toy Toy, float Size)[] landmarks)
    {
        int rest = 100 - landmarks.Sum(static landmark => landmark.Weight);
        return new()
        {
            Name = name,
            FilledPieces =
            [
                new(rest / 2, Take(one)),
                new(rest - rest / 2, Take(other)),
                .. landmarks.Select(landmark => new WeightedObstacle(landmark.Weight, Take(one, landmark.Toy, landmark.Size))),
            ],
        };
    }

    static Picture Take(Model ground, Toy? landmark = null, float size = 1) => new Portrait
    {
        Width = 240,
        Yaw = 0,
        Pitch = Pitch,
        Window = (Vector2.Zero, PictureSize * Wide),
        Dress = land =>
        {
            land.Show("Ground", ground);
            if (landmark is not null) land.Scene.Add(landmark, new(0, 0, -.5f), scale: size, parent: land.Transform);
        },
    }.Take();
}
