namespace Toybox.Toys.Scenery;

/// <summary>3D model of the tower of a playground slide, with a ladder and a pointed roof.</summary>
sealed record SlideTower(Colour FrameColour, Colour RoofColour)
{
    const float DeckX = -.65f;
    const float DeckHeight = PlaygroundSlide.DeckHeight;

    public void Draw(MeshBuilder mesh)
    {
        DrawPostsAndDeck(mesh);
        DrawLadder(mesh);
        mesh.Paint = RoofColour;
        mesh.AddRevolved(new(DeckX, DeckHeight + 2.4f, 0), 4 * mesh.GetStepCount(5, min: 3), edgeRadius: .16f,
            new(0, 0), new(1.75f, 0), new(1.7f, .18f), new(.1f, 1.35f), new(0, 1.35f));
        mesh.AddSphere(new(DeckX, DeckHeight + 3.8f, 0), radius: .2f, detail: 4);
    }

    void DrawPostsAndDeck(MeshBuilder mesh)
    {
        mesh.Paint = FrameColour;
        float[] postPositions = [-1.5f, .2f];
        foreach (float x in postPositions)
            mesh.ForBothSides(.95f, z => mesh.AddPole(radius: .12f, bottom: 0, top: DeckHeight + 2.5f, segments: 9, x, z));
        mesh.AddBox(DeckX, DeckHeight - .1f, 0, size: new(2.1f, .24f, 2.3f), edgeRadius: .1f);
        float[] railHeights = [.55f, .95f];
        foreach (float railHeight in railHeights)
            mesh.AddBox(DeckX, DeckHeight + railHeight, 1f, size: new(1.7f, .16f, .12f), edgeRadius: .05f);
    }

    void DrawLadder(MeshBuilder mesh)
    {
        const int RungCount = 5;
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < RungCount; i++)
        {
            float x = -2.25f + i * .15f;
            float y = .4f + i * .55f;
            mesh.AddTube(radius: .08f, segments: 7, new(x, y, -.6f), new(x, y, .6f));
        }
        mesh.Paint = FrameColour;
        mesh.ForBothSides(.66f, z => mesh.AddTube(radius: .09f, segments: 8, new(-2.4f, 0, z), new(-1.5f, DeckHeight + .35f, z)));
    }
}
