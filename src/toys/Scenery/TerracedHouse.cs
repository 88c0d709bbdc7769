namespace Toybox.Toys.Scenery;

/// <summary>3D model of a narrow terraced house. Its gable faces the street.</summary>
/// <param name="BayCount">Number of windows side by side. On the ground floor, the door replaces the middle one.</param>
sealed record TerracedHouse(int BayCount, int StoreyCount, Colour WallColour, Colour RoofColour, Colour DoorColour)
{
    const float BayWidth = 1.75f;
    const float StoreyHeight = 2.35f;
    const float Depth = 3;

    float HalfWidth => (BayCount * BayWidth + .5f) / 2;

    float EavesHeight => StoreyCount * StoreyHeight + .5f;

    float RidgeHeight => EavesHeight + HalfWidth * .95f;

    public void Draw(MeshBuilder mesh)
    {
        DrawWalls(mesh);
        DrawRoof(mesh);
        using var front = mesh.PushTransform(0, 0, -Depth / 2);
        for (int storey = 0; storey < StoreyCount; storey++) DrawStorey(mesh, storey);
        mesh.DrawAt(new(0, EavesHeight + .12f, 0), gable => gable.AddRoundWindow());
    }

    void DrawWalls(MeshBuilder mesh)
    {
        mesh.Paint = WallColour.WithGloss(.4f);
        var front = mesh.RoundedOutline(radius: .12f,
            new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, EavesHeight), new(0, RidgeHeight), new(-HalfWidth, EavesHeight));
        mesh.AddExtruded(front, Depth, edgeRadius: .1f);
    }

    void DrawRoof(MeshBuilder mesh)
    {
        mesh.Paint = RoofColour.WithGloss(.5f);
        mesh.AddRidgeRoof(eaves: new(HalfWidth + .28f, EavesHeight - .3f), RidgeHeight - .02f, thickness: .34f, length: Depth + .5f,
            cornerRadius: .1f, edgeRadius: .1f);
    }

    void DrawStorey(MeshBuilder mesh, int storey)
    {
        using var _ = mesh.PushTransform(0, storey * StoreyHeight, 0);
        mesh.DrawInRow(BayCount, BayWidth, bay =>
        {
            bool isDoor = storey == 0 && bay == BayCount / 2;
            if (isDoor) mesh.AddFrontDoor(DoorColour);
            else using (mesh.PushTransform(0, .75f, 0)) mesh.AddHouseWindow(width: 1, height: 1.25f);
        });
    }
}
