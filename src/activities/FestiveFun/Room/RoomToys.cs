using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>Models of the furniture along the living room's wall. Sizes are in units.</summary>
static class RoomToys
{
    public const float ChestWidth = 2.5f;
    public const float ChestHeight = 2.05f;
    public const float DrawerHeight = .66f;

    /// <summary>Height of the legs of the chest of drawers, in units.</summary>
    public const float LegHeight = .4f;

    static readonly Colour wood = new(0x9C5A31);
    static readonly Colour lightWood = new(0xD08B4C);

    /// <summary>Model of a chest of drawers without its two drawers.</summary>
    public static readonly Model Chest = Model.Create(static mesh =>
    {
        const float TopThickness = .14f;
        const float BackHeight = ChestHeight - LegHeight;
        Vector3 topSize = new(ChestWidth + .16f, TopThickness, 1.1f);
        Vector3 floorSize = new(ChestWidth, .1f, 1);
        Vector3 backSize = new(ChestWidth, BackHeight - .1f, .08f);
        Vector3 sideSize = new(.1f, ChestHeight - .1f, 1);
        mesh.SetPaint(wood.WithGloss(.35f)).AddStandingBox(0, ChestHeight - TopThickness, 0, topSize, edgeRadius: .05f);
        mesh.AddStandingBox(0, LegHeight, 0, floorSize, edgeRadius: .03f);
        mesh.AddStandingBox(0, LegHeight, .46f, backSize, edgeRadius: .02f);
        mesh.ForBothSides(ChestWidth / 2 - .05f, x => mesh.AddStandingBox(x, 0, 0, sideSize, edgeRadius: .03f));
        // The dark inside.
        mesh.SetPaint(Night.Mix(wood, .3f));
        mesh.AddStandingBox(0, LegHeight + .1f, .38f, new(ChestWidth - .2f, BackHeight - .25f, .06f), edgeRadius: .01f);
    });

    public static readonly Model Drawer = Model.Create(static mesh =>
    {
        const float Width = ChestWidth - .22f;
        mesh.SetPaint(lightWood.WithGloss(.4f)).AddBox(0, DrawerHeight / 2, -.5f, new(Width, DrawerHeight, .1f), edgeRadius: .06f);
        mesh.AddStandingBox(0, .05f, -.06f, new(Width - .14f, .06f, .8f), edgeRadius: .02f);
        mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddStandingBox(x, .05f, -.06f, new(.06f, DrawerHeight * .7f, .8f), edgeRadius: .02f));
        mesh.SetPaint(Festive.Gold.WithGloss(.7f))
            .ForBothSides(.55f, x => mesh.AddSphere(new(x, DrawerHeight / 2, -.6f), radius: .1f, detail: 6));
    });

    /// <summary>Model of a row of books with a gap for the <see cref="FestiveBook"/>.</summary>
    public static readonly Model Books = Model.Create(static mesh =>
    {
        DrawBook(mesh, x: -.62f, height: .62f, Lagoon);
        DrawBook(mesh, x: -.4f, height: .7f, Festive.Gold);
        DrawBook(mesh, x: .22f, height: .66f, Festive.Fir);
        DrawBook(mesh, x: .44f, height: .58f, Plum);
    });

    public static readonly Model FestiveBook = Model.Create(static mesh =>
    {
        DrawBook(mesh, x: 0, height: .84f, Festive.Ribbon, thickness: .3f);
        mesh.SetPaint(Festive.Gold.WithGloss(.5f));
        using (mesh.PushTransform(0, .5f, -.36f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .12f), thickness: .05f, edgeRadius: .01f);
    });

    static void DrawBook(MeshBuilder mesh, float x, float height, Colour colour, float thickness = .2f) =>
        mesh.SetPaint(colour.WithGloss(.3f)).AddStandingBox(x, 0, 0, new(thickness, height, .6f), edgeRadius: .03f);
}
