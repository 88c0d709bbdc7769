namespace Toybox.Toys.Scenery;

/// <summary>3D model of a public building with many windows, a wide entrance and a sign.</summary>
/// <param name="BayCount">Number of windows per storey. On the ground floor, the door replaces the middle one.</param>
/// <param name="DrawSign">Draws the sign on the roof above the door. The origin is the middle of its lower edge.</param>
sealed record PublicBuilding(int BayCount, int StoreyCount, Colour WallColour, Colour TrimColour, Action<MeshBuilder> DrawSign)
{
    const float BayWidth = 1.75f;
    const float StoreyHeight = 2.5f;
    const float Depth = 3.6f;

    public void Draw(MeshBuilder mesh)
    {
        float height = StoreyCount * StoreyHeight + .5f;
        DrawWalls(mesh, width: BayCount * BayWidth + .5f, height);
        using var front = mesh.PushTransform(0, 0, -Depth / 2);
        for (int storey = 0; storey < StoreyCount; storey++) DrawWindows(mesh, storey);
        DrawDoor(mesh);
        mesh.DrawAt(new(0, height + .3f, .45f), DrawSign);
    }

    void DrawWalls(MeshBuilder mesh, float width, float height)
    {
        mesh.Paint = WallColour.WithGloss(.45f);
        mesh.AddStandingBox(new(width, height, Depth), edgeRadius: .16f);
        mesh.Paint = TrimColour.WithGloss(.5f);
        mesh.AddStandingBox(0, height - .06f, 0, size: new(width + .4f, .36f, Depth + .4f), edgeRadius: .14f);
        for (int storey = 1; storey < StoreyCount; storey++)
            mesh.AddStandingBox(0, storey * StoreyHeight + .32f, 0, size: new(width + .1f, .16f, Depth + .1f), edgeRadius: .06f, steps: 1);
    }

    void DrawWindows(MeshBuilder mesh, int storey)
    {
        using var _ = mesh.PushTransform(0, storey * StoreyHeight + .78f, 0);
        mesh.DrawInRow(BayCount, BayWidth, bay =>
        {
            bool isDoor = storey == 0 && bay == BayCount / 2;
            if (!isDoor) mesh.AddHouseWindow(width: 1.25f, height: 1.5f);
        });
    }

    void DrawDoor(MeshBuilder mesh)
    {
        const float Height = 2.35f;
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddStandingBox(0, 0, -.04f, size: new(1.75f, Height, .24f), edgeRadius: .08f);
        mesh.Paint = WindowsAndDoors.PanePaint;
        mesh.ForBothSides(.37f, x => mesh.AddStandingBox(x, .1f, -.14f, size: new(.64f, 2, .1f), edgeRadius: .04f, steps: 1));
        mesh.Paint = TrimColour;
        mesh.AddStandingBox(0, Height, -.55f, size: new(2.5f, .24f, 1.4f), edgeRadius: .1f);
        mesh.ForBothSides(1.1f, x => mesh.AddPole(radius: .08f, bottom: 0, top: 2.4f, segments: 8, x, z: -1.1f));
    }
}
