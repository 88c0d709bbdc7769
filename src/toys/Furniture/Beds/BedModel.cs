namespace Toybox.Toys.Furniture;

/// <summary>3D model of a bed for a figure to lie in.</summary>
public static class BedModel
{
    const float HalfLength = 3.5f;

    /// <summary>
    /// Adds a bed to the mesh, lying along the x axis with the pillow at the left end. It is about 7.4 units long and 3.8 units wide.
    /// </summary>
    public static void AddBed(this MeshBuilder mesh, Colour wood, Colour quilt, Colour patch, Colour sheet)
    {
        DrawFrame(mesh.SetPaint(wood));
        mesh.Paint = sheet.WithGloss(Bedding.ClothGloss);
        mesh.AddStandingBox(0, 1.05f, 0, size: new(2 * HalfLength - .4f, .5f, 3.3f), edgeRadius: .24f, steps: 3);
        DrawPillow(mesh);
        PatchworkQuilt.Draw(mesh, quilt, patch, sheet);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        DrawEndBoard(mesh, x: -HalfLength, height: 3.4f);
        DrawEndBoard(mesh, x: HalfLength, height: 2.2f);
        mesh.AddStandingBox(0, .55f, 0, size: new(2 * HalfLength - .2f, .6f, 3.4f), edgeRadius: .12f);
    }

    static void DrawEndBoard(MeshBuilder mesh, float x, float height)
    {
        const float HalfWidth = 1.8f;
        float shoulder = height - 1;
        var board = mesh.CreateSymmetricOutline(radius: .55f, new(HalfWidth, 0), new(HalfWidth, shoulder), new(1.1f, height));
        using (mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90)) mesh.AddExtruded(board, thickness: .42f, edgeRadius: .14f);
    }

    static void DrawPillow(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(-2.55f, 1.74f, .1f), roll: -12))
            mesh.AddBox(new(1.5f, .5f, 2.6f), edgeRadius: .24f, steps: 4);
    }
}
