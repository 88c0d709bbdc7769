namespace Toybox.Toys.Tools;

/// <summary>3D model of a claw hammer.</summary>
static class HammerModel
{
    /// <summary>Draws a claw hammer that stands on its handle, with its claw to the right.</summary>
    public static void Draw(MeshBuilder mesh, Colour handle)
    {
        ToolHandle.Draw(mesh, handle, height: .95f);
        mesh.Paint = Materials.Steel;
        DrawHead(mesh);
        DrawClaw(mesh, z: -.07f);
        DrawClaw(mesh, z: .07f);
    }

    static void DrawHead(MeshBuilder mesh)
    {
        Vector2[] face = [new(0, 0), new(.17f, 0), new(.17f, .16f), new(.11f, .22f), new(.11f, .52f), new(0, .52f)];
        using (mesh.PushTransform(new Vector3(-.36f, 1.02f, 0), roll: -90)) mesh.AddRevolved(segments: 20, edgeRadius: .045f, face);
        mesh.AddBox(.02f, 1.02f, 0, size: new(.24f, .26f, .24f), edgeRadius: .07f);
    }

    static void DrawClaw(MeshBuilder mesh, float z) => mesh.AddTube(segments: 8, t => .065f - .03f * t,
        new(.1f, 1.03f, z * .6f), new(.3f, 1.06f, z), new(.44f, .93f, z * 1.3f));
}
