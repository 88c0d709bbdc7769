namespace Toybox.Toys.Furniture;

/// <summary>3D model of a vase with three flowers.</summary>
static class VaseModel
{
    /// <summary>Adds a vase with three flowers to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 26, mesh.CreateSmoothProfile(
            new(0, 0), new(.28f, 0), new(.32f, .03f), new(.5f, .4f), new(.46f, .7f), new(.24f, 1), new(.32f, 1.2f),
            new(.22f, 1.18f), new(0, .9f)));
        mesh.SetPaint(colour.Mix(Palette.Milk, .5f)).AddBand(new(0, .45f, 0), innerRadius: .47f, outerRadius: .52f, height: .1f,
            edgeRadius: .03f, segments: 24);
        AddFlower(lean: -24, height: .8f, Palette.Blossom, Palette.Honey);
        AddFlower(lean: 4, height: 1.1f, Palette.Poppy, Palette.Honey);
        AddFlower(lean: 26, height: .75f, Palette.Honey, Palette.Carrot);

        void AddFlower(float lean, float height, Colour petals, Colour centre)
        {
            using (mesh.PushTransform(new Vector3(0, .9f, 0), roll: -lean)) mesh.AddFlower(petals, centre, height);
        }
    }
}
