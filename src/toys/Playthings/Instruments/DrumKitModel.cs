using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a drum kit with a bass drum, four smaller drums and two cymbals.</summary>
static class DrumKitModel
{
    // Joints of the cymbals in a drum kit.
    const Joint CymbalRight = Joint.EarRight;

    const Joint CymbalLeft = Joint.EarLeft;

    /// <summary>
    /// Creates a drum kit with a bass drum, four smaller drums, and two cymbals that swing while the animator parameter "IsWorking" is set.
    /// </summary>
    public static Toy Create(Colour shell)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawBassDrum(mesh, shell);
            DrawSmallDrums(mesh, shell);
            DrawStands(mesh);
        });
        model.AddLimbPair(CymbalRight, Joint.Body, new(1.75f, 2.68f, .95f), Model.Create(mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, pitch: -16)) DrawCymbal(mesh, radius: .62f);
        }));
        return Toy.CreateWorkingToy("Drum kit", model, seconds: 1,
        [
            Rotate(CymbalRight, z: Swing(9, cycles: 3)),
            Rotate(CymbalLeft, x: Swing(4, cycles: 2), z: Swing(9, cycles: 3, phase: .5f)),
            Squash(Joint.Body, Bounce(.012f, count: 4)),
        ], new Socket(SocketKind.Stand, new(0, 0, 1.7f), new(0, 180, 0)));
    }

    static void DrawBassDrum(MeshBuilder mesh, Colour shell)
    {
        using (mesh.PushTransform(new Vector3(0, .9f, .45f), pitch: -90))
            DrumParts.DrawShell(mesh, radius: .88f, height: .95f, shell, Palette.Milk);
        mesh.SetPaint(shell).AddExtruded(new(0, .9f, -.53f), Symbols.CreateStar(mesh, radius: .5f), thickness: .05f, edgeRadius: .02f);
        mesh.SetPaint(Materials.Steel)
            .ForBothSides(.75f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, .5f, -.1f), new(x * 1.45f, .05f, -.45f)));
    }

    static void DrawSmallDrums(MeshBuilder mesh, Colour shell)
    {
        mesh.ForBothSides(.5f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 1.72f, .05f), pitch: -24, roll: x * -14))
                DrumParts.DrawShell(mesh, radius: .44f, height: .5f, shell, Palette.Milk);
        });
        using (mesh.PushTransform(new Vector3(-1.45f, .55f, .35f), pitch: -8))
            DrumParts.DrawShell(mesh, radius: .5f, height: .42f, shell, Palette.Milk);
        using (mesh.PushTransform(new Vector3(1.5f, 0, .35f), pitch: -3))
            DrumParts.DrawShell(mesh, radius: .58f, height: .95f, shell, Palette.Milk);
    }

    static void DrawStands(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Steel);
        DrawTripod(mesh, top: new(-1.45f, .6f, .35f), footDistance: .4f, startAngle: 90);
        mesh.ForBothSides(1.75f, x =>
        {
            mesh.AddPole(radius: .04f, bottom: .1f, top: 2.7f, segments: 6, x, z: .95f);
            DrawTripod(mesh, top: new(x, .5f, .95f), footDistance: .42f, startAngle: 0);
        });
    }

    static void DrawTripod(MeshBuilder mesh, Vector3 top, float footDistance, float startAngle)
    {
        foreach (var direction in Angle.Directions(3, startAngle))
        {
            Vector3 foot = new(top.X + direction.X * footDistance, .04f, top.Z + direction.Y * footDistance);
            mesh.AddTube(radius: .04f, segments: 6, foot, top);
        }
    }

    /// <summary>Draws a horizontal brass cymbal.</summary>
    static void DrawCymbal(MeshBuilder mesh, float radius) =>
        mesh.SetPaint(Materials.Brass).AddRevolved(segments: 32, edgeRadius: .01f,
            new(0, .0f), new(radius, 0), new(radius, .025f), new(radius * .3f, .08f), new(radius * .2f, .15f), new(0, .17f));
}
