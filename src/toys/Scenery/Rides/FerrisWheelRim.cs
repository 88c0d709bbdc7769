namespace Toybox.Toys.Scenery;

/// <summary>
/// 3D model of the rotating part of a <see cref="FerrisWheel"/>: two rims with spokes, a ring of lamps, and a flower on the hub.
/// </summary>
/// <param name="radius">Distance from the hub to the cabins, in units.</param>
sealed class FerrisWheelRim(float radius, Colour[] lampColours)
{
    const int LampCount = 12;
    const float RimZ = .95f;

    readonly float rimRadius = radius - .5f;

    /// <summary>Directions from the hub to the cabins, which are also the directions of the spokes.</summary>
    public static IEnumerable<Vector2> CabinDirections => Angle.Directions(RideSeats.Joints.Length, startAngle: 30);

    public void Draw(MeshBuilder mesh)
    {
        DrawRimsAndSpokes(mesh);
        DrawLamps(mesh);
        DrawHub(mesh);
    }

    static void DrawHub(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddExtruded(new(0, 0, -1.6f), Garden.CreatePetals(mesh, count: 6, inner: .45f, outer: .85f), thickness: .2f, edgeRadius: .08f);
    }

    void DrawRimsAndSpokes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(RimZ, z =>
        {
            var rim = Angle.DirectionsBetween(0, 360, steps: 24).Select(direction => new Vector3(direction * rimRadius, z));
            mesh.AddTube(radius: .12f, segments: 8, [.. rim]);
            foreach (var direction in CabinDirections)
                mesh.AddTube(radius: .09f, segments: 7, new(0, 0, z), new(direction * radius, z));
        });
    }

    void DrawLamps(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(LampCount, startAngle: 15).Index())
        {
            mesh.Paint = lampColours[i % lampColours.Length].WithGlow(1, coloured: true);
            mesh.AddSphere(new(direction * rimRadius, -RimZ - .15f), radius: .16f, detail: 4);
        }
    }
}
