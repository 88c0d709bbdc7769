namespace Mobbi.SpaceShuttle;

/// <summary>3D models of the aliens' craters, and of the glowing crystals around them.</summary>
static class AlienToys
{
    const float CraterRadius = 1.55f;

    static readonly Colour rock = new(0xA87ACB);

    /// <summary>3D model of a crater with a soft rim and a dark hole.</summary>
    public static readonly Model Crater = Model.Create(static mesh =>
    {
        Vector2[] rimProfile =
        [
            new(CraterRadius * 1.4f, 0), new(CraterRadius * 1.16f, .2f), new(CraterRadius, .4f),
            new(CraterRadius * .86f, .36f), new(CraterRadius * .78f, .1f),
        ];
        Vector2[] holeProfile = [new(CraterRadius * .8f, .12f), new(CraterRadius * .5f, .05f), new(0, .04f)];
        mesh.Paint = rock.WithGloss(.25f);
        mesh.AddRevolved(34, Outline.SmoothOpen(rimProfile));
        mesh.Paint = new Colour(0x3A1F5E).WithGloss(.1f);
        mesh.AddRevolved(30, Outline.SmoothOpen(holeProfile));
    });

    /// <summary>3D model of a cluster of five glowing crystals. The renderer's tint sets the colour.</summary>
    public static readonly Model Crystal = Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(1).WithGlow(.12f, coloured: true);
        DrawCrystal(mesh, tilt: 0, direction: 0, scale: 1);
        DrawCrystal(mesh, tilt: 24, direction: 20, scale: .7f);
        DrawCrystal(mesh, tilt: 28, direction: 110, scale: .55f);
        DrawCrystal(mesh, tilt: 22, direction: 200, scale: .75f);
        DrawCrystal(mesh, tilt: 30, direction: 290, scale: .5f);
    });

    /// <summary>Adds a single crystal of a cluster to the mesh.</summary>
    /// <param name="tilt">Angle between the crystal and the vertical, in degrees.</param>
    /// <param name="direction">Direction in which the crystal is tilted, in degrees.</param>
    static void DrawCrystal(MeshBuilder mesh, float tilt, float direction, float scale)
    {
        using (mesh.PushTransform(Vector3.Zero, yaw: direction))
        using (mesh.PushTransform(Vector3.Zero, pitch: tilt, scale: scale))
            mesh.AddRevolved(segments: 6, edgeRadius: .05f, new(0, 0), new(.36f, 0), new(.46f, 1.7f), new(0, 2.5f));
    }
}
