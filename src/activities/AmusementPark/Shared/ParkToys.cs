using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.AmusementPark;

/// <summary>3D models and colours shared by several scenes of the amusement park.</summary>
static class ParkToys
{
    public static readonly Colour Brass = new(0xE8B04A);
    public static readonly Colour Oak = new(0xB9794A);

    public static Toy Chimney { get; } = CreateToy("Chimney", static mesh =>
    {
        Vector2[] profile =
        [
            new(0, 0), new(.3f, 0), new(.3f, .55f), new(.54f, 1),
            new(.54f, 1.22f), new(.36f, 1.22f), new(.33f, .95f), new(0, .95f),
        ];
        mesh.SetPaint(Brass).AddRevolved(default, segments: 20, edgeRadius: .07f, profile);
    });

    public static Model SunDisc { get; } = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFD95A).Unlit());
        using (mesh.PushTransform(0, 0, .25f)) mesh.AddUprightDisc(radius: 1.25f, thickness: .5f, edgeRadius: .2f, segments: 36);
    });

    public static Model SunFace { get; } = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x6A4028));
        DrawEyes(mesh);
        DrawSmile(mesh);
        mesh.SetPaint(Palette.Blossom);
        DrawCheeks(mesh);
    });

    public static Model SunRay { get; } = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFE48A).Unlit());
        mesh.AddExtruded(mesh.RoundedOutline(.1f, new(-.26f, 0), new(.26f, 0), new(0, .85f)), thickness: .25f, edgeRadius: .08f);
    });

    static void DrawEyes(MeshBuilder mesh) =>
        mesh.ForBothSides(.38f, x => mesh.AddSphere(new(x, .2f, -.3f), new Vector3(.11f, .16f, .06f), detail: 5));

    static void DrawSmile(MeshBuilder mesh)
    {
        Vector3[] smile =
        [
            new(-.42f, -.2f, -.3f), new(-.22f, -.42f, -.3f), new(0, -.49f, -.3f),
            new(.22f, -.42f, -.3f), new(.42f, -.2f, -.3f),
        ];
        mesh.AddTube(radius: .05f, segments: 7, smile);
    }

    static void DrawCheeks(MeshBuilder mesh) =>
        mesh.ForBothSides(.72f, x => mesh.AddSphere(new(x, -.1f, -.27f), new Vector3(.17f, .13f, .05f), detail: 5));
}
