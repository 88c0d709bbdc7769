using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>3D models of water taps, water jets and water surfaces in the house.</summary>
static class WaterModels
{
    public static readonly Model Tap = Model.Create(static mesh =>
    {
        DrawSpout(mesh);
        mesh.DrawAt(new(0, .56f, -.02f), DrawTapHandle);
    });

    static void DrawSpout(MeshBuilder mesh)
    {
        Vector3[] bend = [new(0, 0, 0), new(0, .3f, 0), new(0, .43f, -.15f), new(0, .4f, -.3f), new(0, .28f, -.34f)];
        mesh.Paint = Steel;
        mesh.AddCylinder(radius: .1f, height: .08f, edgeRadius: .03f, segments: 16);
        mesh.AddTube(radius: .055f, segments: 10, Splines.CreateCatmullRomCurve(bend, 3));
    }

    /// <summary>Adds the cross-shaped handle of a water tap to the mesh. The renderer sets its colour.</summary>
    static void DrawTapHandle(MeshBuilder mesh)
    {
        const float ArmLength = .14f;
        mesh.AddTube(radius: .035f, segments: 8, new(0, -.21f, 0), new(0, -.02f, 0));
        mesh.Paint = Paint.Tinted;
        mesh.AddTube(radius: .045f, segments: 8, new(-ArmLength, 0, 0), new(ArmLength, 0, 0));
        mesh.AddTube(radius: .045f, segments: 8, new(0, 0, -ArmLength), new(0, 0, ArmLength));
        mesh.AddSphere(new(0, .02f, 0), radius: .075f, detail: 4);
    }

    /// <summary>3D model of a water jet that points down and is one unit long.</summary>
    public static readonly Model Jet = Model.Create(static mesh =>
    {
        mesh.Paint = Water;
        mesh.AddTube(9, t => .04f + .03f * t, new(0, 0, 0), new(0, -.5f, 0), new(0, -1, 0));
    });

    public static readonly Model SteamMouth = Model.Create(static mesh => mesh.AddSphere(default, new Vector3(.5f, .05f, .5f), detail: 3));

    /// <summary>Adds the water surface of a round bowl to the mesh.</summary>
    public static void DrawWaterSurface(this MeshBuilder mesh, Vector3 position, float radius, int segments) =>
        mesh.SetPaint(Water).AddRevolved(position, segments, edgeRadius: .005f, new(radius, 0), new(0, .01f));
}
