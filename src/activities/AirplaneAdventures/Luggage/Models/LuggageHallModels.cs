using static Mobbi.AirplaneAdventures.LuggageColours;
using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the baggage hall's lamps, floor markings and flag, and of the apron outside.</summary>
static class LuggageHallModels
{
    public static readonly Toy Lamp = CreateProp("Hall lamp", mesh =>
    {
        // Cord, shade and bulb.
        mesh.SetPaint(Navy).AddTube(radius: .05f, segments: 6, new(0, .6f, 0), new(0, 6, 0));
        mesh.SetPaint(Palette.Straw).AddRevolved(20, Outline.SmoothOpen(new(0, 0), new(1.1f, 0), new(.75f, .55f), new(0, .85f)));
        mesh.SetPaint(new Colour(0xFFEDB8).Unlit()).AddSphere(default, radius: .42f, detail: 5);
    }, [CollisionShape.Sphere(radius: 1.1f, default)]);

    /// <summary>3D model of the cone of light below a lamp.</summary>
    public static readonly Model LightCone = Model.Create(mesh =>
    {
        mesh.SetPaint(new Colour(0xFFA838).Unlit());
        mesh.AddRevolved(segments: 20, edgeRadius: .01f, new(0, -9.4f), new(3.1f, -9.4f), new(.9f, 0), new(0, 0));
    }).Scaled(1, 1, .4f);

    /// <summary>3D model of the apron where planes are parked, with a row of lamps along its far side.</summary>
    public static readonly Toy Apron = CreateProp("Apron", mesh =>
    {
        mesh.SetPaint(new Colour(0x5C7CCC)).AddStandingBox(0, -1, 2, new(60, 1, 12), edgeRadius: .05f, steps: 1);
        for (int i = -6; i <= 6; i++)
            mesh.SetPaint((i % 2 == 0 ? Palette.Honey : Palette.Milk).Unlit()).AddSphere(new(i * 2.4f, .15f, 7), radius: .2f, detail: 3);
    }, collisionShapes: []);

    /// <summary>3D model of the floor markings on both sides of the luggage train's lane.</summary>
    public static readonly Toy Lane = CreateProp("Lane", mesh =>
    {
        mesh.Paint = Palette.Straw.WithGloss(.1f);
        for (int i = -7; i <= 7; i++)
            mesh.ForBothSides(2.1f, z => mesh.AddStandingBox(i * 2.6f, 0, z, new(1.6f, .04f, .34f), edgeRadius: .02f, steps: 1));
    }, collisionShapes: []);

    /// <summary>3D model of a chequered flag. The cloth hangs to the left of the pole.</summary>
    public static readonly Toy Flag = CreateProp("Flag", mesh =>
    {
        const int Rows = 3, Columns = 4;
        const float SquareSize = .42f;
        mesh.SetPaint(Ice).AddTube(radius: .08f, segments: 7, default, new(0, 2.7f, 0));
        mesh.AddSphere(new(0, 2.75f, 0), radius: .17f, detail: 4);
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                mesh.Paint = (row + column) % 2 == 0 ? Palette.Milk : Palette.Night;
                mesh.AddBox(-.3f - column * SquareSize, 2.35f - row * SquareSize, 0, new(.43f, .43f, .08f), edgeRadius: .02f, steps: 1);
            }
    }, [CollisionShape.Sphere(1.5f, new(0, 1.6f, 0))]);
}
