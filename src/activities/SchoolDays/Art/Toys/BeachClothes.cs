namespace Mobbi.SchoolDays;

/// <summary>Sun hat and sunglasses for the beach stickers.</summary>
static class BeachClothes
{
    static readonly Colour pink = Palette.Blossom.Mix(Palette.Poppy, .3f);

    public static readonly Toy SunHat = ArtToys.Create("Sun hat", static mesh =>
    {
        Vector2[] hatProfile = [new(0, .12f), new(1.9f, 0), new(1.95f, .1f), new(.98f, .28f), new(.92f, .9f), new(.7f, 1.2f), new(0, 1.3f)];
        mesh.SetPaint(Palette.Straw).AddRevolved(segments: 36, edgeRadius: .06f, hatProfile);
        Vector2[] ribbonProfile = [new(.8f, 0), new(1.04f, 0), new(1, .3f), new(.8f, .3f)];
        mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, .26f, 0), segments: 36, edgeRadius: .04f, ribbonProfile);
    });

    public static readonly Toy Sunglasses = ArtToys.Create("Sunglasses", static mesh =>
    {
        mesh.ForBothSides(.82f, x => DrawLens(mesh, x));
        mesh.SetPaint(pink);
        DrawBridge(mesh);
        mesh.ForBothSides(1.5f, x => DrawTemple(mesh, x));
    });

    static void DrawLens(MeshBuilder mesh, float x)
    {
        Vector2 centre = new(x, .8f);
        mesh.SetPaint(pink).AddExtruded(Outline.Circle(centre, radius: .76f, segments: 40), thickness: .22f, edgeRadius: .09f);
        mesh.SetPaint(Palette.Night.WithGloss(.9f))
            .AddExtruded(Outline.Circle(centre, radius: .55f, segments: 36), thickness: .34f, edgeRadius: .08f);
        Vector3 highlightRadii = new(.14f, .09f, .02f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(x - .2f, 1.02f, -.17f), highlightRadii);
    }

    static void DrawBridge(MeshBuilder mesh) => mesh.AddTube(radius: .1f, segments: 10, new(-.2f, 1, 0), new(0, 1.1f, 0), new(.2f, 1, 0));

    static void DrawTemple(MeshBuilder mesh, float x) =>
        mesh.AddTube(radius: .08f, segments: 10, new(x, 1, 0), new(x * 1.08f, 1.04f, .7f), new(x * 1.06f, .86f, 1.3f));
}
