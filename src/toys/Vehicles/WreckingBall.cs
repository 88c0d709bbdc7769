using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a crane with a wrecking ball.</summary>
sealed class WreckingBall(Colour body, Colour arm)
{
    public Toy Create() =>
        new Hoist("Wrecking ball", body, arm, WorkClips.WreckingBallSwinging, DrawBall, hold: new(0, -2, 0)).Create();

    static void DrawBall(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Milk, .12f);
        mesh.AddSphere(new(0, -.95f, 0), radius: 1, detail: 9);
        mesh.Paint = MetalColour;
        var ring = Angle.DirectionsBetween(0, 360, steps: 8)
            .Select(direction => new Vector3(direction.X, direction.Y, 0) * .2f + new Vector3(0, .16f, 0));
        mesh.AddTube(radius: .1f, segments: 8, [.. ring]);
    }
}
