using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.AtTheVet;

/// <summary>3D models for the vet's quiet room: the examination table, the shower and the heart board.</summary>
static class CalmToys
{
    public const float TableHeight = 1.9f;

    /// <summary>X coordinate of the shower's vertical pipe, where the taps are mounted.</summary>
    const float PipeX = -1.75f;

    static readonly Colour lilac = new(0xB79BE0);
    static readonly Colour paleLilac = new(0xF4ECFF);
    static readonly Colour mint = new(0x9FE0D0);

    public static Toy Table { get; } = CreateToy("Examination table", DrawTable);
    public static Toy Shower { get; } = CreateToy("Shower", DrawShower);

    /// <summary>3D model of the board on the wall for the three hearts that the player can earn.</summary>
    public static Toy HeartBoard { get; } = CreateToy("Heart board", DrawBoard);

    public static Toy HeartBrick { get; } = CreateToy("Heart brick", DrawBrick);

    public static Texture HeartFull { get; } =
        Render(256, Heart(50, 50, size: 92, "#F0405C") + FilledPath("M24 26 Q14 34 18 48 Q24 34 36 28Z", "#FFA8B4"));
    public static Texture HeartEmpty { get; } = Render(256, Heart(50, 50, size: 92, "#D9CBEE") + Heart(50, 50, size: 74, "#EFE6FA"));
    public static Texture HeartInactive { get; } = Render(256, Heart(50, 50, size: 92, "#8E74C4"));

    static void DrawTable(MeshBuilder mesh)
    {
        const float ColumnTop = TableHeight - .3f;
        mesh.SetPaint(lilac).AddStandingBox(0, 0, 0, new(2.4f, .3f, 1.7f), edgeRadius: .12f);
        mesh.AddRevolved(default, segments: 24, edgeRadius: .1f, new(0, .2f), new(.55f, .2f), new(.45f, ColumnTop), new(0, ColumnTop));
        mesh.SetPaint(paleLilac).AddStandingBox(0, TableHeight - .4f, 0, new(4.4f, .4f, 2.8f), edgeRadius: .18f);
        mesh.SetPaint(mint).AddStandingBox(0, TableHeight - .08f, 0, new(3.9f, .1f, 2.4f), edgeRadius: .05f);
    }

    static void DrawShower(MeshBuilder mesh)
    {
        DrawTub(mesh);
        DrawPipe(mesh);
        DrawShowerHead(mesh);
        DrawTap(mesh, Palette.Poppy, y: 2.6f);
        DrawTap(mesh, Palette.Ocean, y: 3.2f);
    }

    static void DrawTub(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(1.7f, 0), new(1.95f, .75f), new(1.7f, .75f), new(1.55f, .3f), new(0, .3f)];
        mesh.SetPaint(new Colour(0x7CC8EE)).AddRevolved(default, segments: 32, edgeRadius: .12f, profile);
    }

    static void DrawPipe(MeshBuilder mesh)
    {
        Vector3[] path = [new(PipeX, .2f, .9f), new(PipeX, 5.4f, .9f), new(-1.5f, 6, .6f), new(-.6f, 6.15f, .1f), new(0, 5.95f, 0)];
        mesh.SetPaint(Palette.Milk).AddTube(radius: .13f, segments: 8, path);
    }

    static void DrawShowerHead(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(.95f, 0), new(.8f, .22f), new(.2f, .42f), new(0, .42f)];
        mesh.SetPaint(Palette.Honey).AddRevolved(new(0, 5.6f, 0), segments: 24, edgeRadius: .06f, profile);
    }

    static void DrawTap(MeshBuilder mesh, Colour colour, float y) =>
        mesh.SetPaint(colour).AddSphere(new(PipeX, y, .62f), new Vector3(.28f, .28f, .14f), detail: 7);

    static void DrawBoard(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x8E74C4)).AddBox(0, 0, 0, new(8.4f, 2.5f, .3f), edgeRadius: .3f);
        mesh.SetPaint(paleLilac).AddBox(0, 0, -.1f, new(8, 2.1f, .2f), edgeRadius: .25f);
    }

    static void DrawBrick(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Milk, .5f)).AddBox(0, 0, 0, new(1.9f, 1.7f, .7f), edgeRadius: .16f);
        foreach (float studX in (float[])[-.5f, .5f])
            mesh.AddRevolved(new(studX, .84f, 0), segments: 16, edgeRadius: .04f, new(0, 0), new(.28f, 0), new(.28f, .22f), new(0, .22f));
    }
}
