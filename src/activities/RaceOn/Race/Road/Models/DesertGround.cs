namespace Mobbi.RacingCars;

/// <summary>Sandy ground on both sides of a road segment.</summary>
static class DesertGround
{
    const float Extent = 46;

    static readonly Colour sand = new(0xE9AC66);
    static readonly Colour dust = new(0xE09D58);

    public static void Add(MeshBuilder mesh)
    {
        AddSand(mesh);
        AddDustPatches(mesh);
    }

    static void AddSand(MeshBuilder mesh)
    {
        // Adjacent road segments overlap slightly, so that there is no gap.
        const float Overlap = .01f;
        const float NearZ = -RoadPath.Length / 2 - Overlap;
        const float FarZ = RoadPath.Length / 2 + Overlap;
        mesh.SetPaint(((Paint)sand).WithGloss(.12f));
        mesh.AddFlatQuad(new(-Extent, 0, NearZ), new(Extent, 0, NearZ), new(Extent, 0, FarZ), new(-Extent, 0, FarZ));
    }

    /// <summary>Adds patches of darker dust to the mesh, at pseudorandom positions beside the road.</summary>
    static void AddDustPatches(MeshBuilder mesh)
    {
        const float MinDistance = 12;
        mesh.SetPaint(((Paint)dust).WithGloss(.1f));
        for (int i = 0; i < 14; i++)
        {
            float x = (i * 37 % 29 - 14) * 2.9f;
            float z = (i * 23 % 19 - 9) * 2;
            if (MathF.Abs(x) > MinDistance) AddDustPatch(mesh, new(x, .012f, z), width: 2.5f + i % 3, depth: 1 + i % 2 * .6f);
        }
    }

    static void AddDustPatch(MeshBuilder mesh, Vector3 position, float width, float depth) => mesh.AddFlatQuad(
        position + new Vector3(-width, 0, -depth),
        position + new Vector3(width, 0, -depth * .6f),
        position + new Vector3(width * .8f, 0, depth),
        position + new Vector3(-width * .7f, 0, depth * .8f));

    /// <summary>Adds an upward-facing quad to the mesh.</summary>
    public static void AddFlatQuad(this MeshBuilder mesh, Vector3 nearLeft, Vector3 nearRight, Vector3 farRight, Vector3 farLeft)
    {
        uint nearLeftIndex = mesh.AddVertex(nearLeft, Vector3.UnitY);
        uint farLeftIndex = mesh.AddVertex(farLeft, Vector3.UnitY);
        uint farRightIndex = mesh.AddVertex(farRight, Vector3.UnitY);
        uint nearRightIndex = mesh.AddVertex(nearRight, Vector3.UnitY);
        mesh.AddQuad(nearLeftIndex, farLeftIndex, farRightIndex, nearRightIndex);
    }
}
