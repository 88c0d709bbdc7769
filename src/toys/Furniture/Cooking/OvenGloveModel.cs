namespace Toybox.Toys.Furniture;

/// <summary>3D model of an oven glove.</summary>
static class OvenGloveModel
{
    /// <summary>Adds an oven glove to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] cuff = [new(-.35f, 0), new(.35f, 0)];
        Vector2[] thumb = [new(.4f, .5f), new(.68f, .56f), new(.76f, .78f), new(.42f, .98f)];
        Vector2[] fingers = [new(.42f, 1.25f), new(.2f, 1.5f), new(-.2f, 1.5f), new(-.42f, 1.25f)];
        var glove = mesh.RoundedOutline(radius: .22f, [.. cuff, .. thumb, .. fingers]);
        mesh.SetPaint(colour.WithGloss(.1f)).AddExtruded(glove, thickness: .34f, edgeRadius: .15f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(0, .1f, 0, size: new(.8f, .22f, .4f), edgeRadius: .09f);
        mesh.AddExtruded(new Vector3(0, .9f, -.17f), Symbols.CreateHeart(mesh, radius: .2f), thickness: .06f, edgeRadius: .02f);
    }
}
