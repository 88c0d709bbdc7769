namespace Mobbi.SchoolDays;

/// <summary>Rainwear for the stickers of the way to school.</summary>
static class RainClothes
{
    public static readonly Toy Boots = ArtToys.Create("Boots", static mesh => mesh.ForBothSides(.62f, x => DrawBoot(mesh, x)));

    public static readonly Toy Raincoat = ArtToys.Create("Raincoat", static mesh =>
    {
        DrawCoatWithHood(mesh);
        DrawButtons(mesh);
    });

    static void DrawBoot(MeshBuilder mesh, float x)
    {
        Vector2[] legProfile = [new(.34f, 0), new(.36f, .9f), new(.46f, 1.7f), new(.36f, 1.72f), new(.3f, .9f), new(0, .8f)];
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddRevolved(new(x, .2f, 0), segments: 22, edgeRadius: .06f, legProfile);
        Vector3 toeRadii = new(.42f, .36f, .62f);
        mesh.AddSphere(new(x, .34f, -.38f), toeRadii);
        Vector2[] cuffProfile = [new(.34f, 0), new(.5f, 0), new(.5f, .18f), new(.34f, .18f)];
        mesh.SetPaint(Palette.Milk).AddRevolved(new(x, 1.72f, 0), segments: 22, edgeRadius: .05f, cuffProfile);
        Vector3 soleSize = new(.84f, .16f, 1.4f);
        mesh.SetPaint(Palette.Night).AddBox(x, .08f, -.3f, soleSize, edgeRadius: .07f);
    }

    static void DrawCoatWithHood(MeshBuilder mesh)
    {
        Vector2[] coatCorners =
        [
            new(-1.05f, 0), new(1.05f, 0), new(.72f, 1.55f),
            new(1.55f, .75f), new(1.85f, 1.15f), new(.75f, 2.55f),
            new(-.75f, 2.55f), new(-1.85f, 1.15f), new(-1.55f, .75f),
            new(-.72f, 1.55f),
        ];
        mesh.SetPaint(Palette.Honey.WithGloss(.5f))
            .AddExtruded(Outline.RoundedClosed(radius: .16f, steps: 4, coatCorners), thickness: .5f, edgeRadius: .2f);
        Vector3 hoodRadii = new(.72f, .62f, .5f);
        mesh.AddSphere(new(0, 2.75f, .05f), hoodRadii);
        Vector3 hoodOpeningRadii = new(.46f, .4f, .2f);
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .4f)).AddSphere(new(0, 2.7f, -.32f), hoodOpeningRadii);
    }

    static void DrawButtons(MeshBuilder mesh)
    {
        Vector3 buttonStripSize = new(.07f, 2.2f, .06f);
        mesh.AddBox(0, 1.2f, -.27f, buttonStripSize, edgeRadius: .03f);
        mesh.SetPaint(Palette.Ocean);
        for (int i = 0; i < 3; i++) mesh.AddSphere(new Vector3(.22f, .55f + .6f * i, -.3f), radius: .13f);
    }
}
