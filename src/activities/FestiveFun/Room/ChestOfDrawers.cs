using Toybox.Toys.Household;

namespace Mobbi.FestiveFun;

/// <summary>
/// Chest of drawers in the living room, with books and a snow globe on top. The drawers and the festive book slide out when tapped.
/// </summary>
static class ChestOfDrawers
{
    const float Width = 2.5f;
    const float Height = 2.05f;
    const float Depth = 1;
    const float LegHeight = .4f;
    const float FloorThickness = .1f;
    const float DrawerHeight = .66f;
    const float DrawerSpacing = .72f;

    static readonly Colour wood = new(0x9C5A31);
    static readonly Colour lightWood = new(0xD08B4C);

    static readonly Model frame = Model.Create(DrawFrame);
    static readonly Model drawer = Model.Create(DrawDrawer);
    static readonly Model books = Model.Create(DrawBooks);
    static readonly Model festiveBook = Model.Create(DrawFestiveBook);

    public static void AddChestOfDrawers(this Scene scene, Vector3 position)
    {
        scene.Add("Chest", position).AddRenderer(frame);
        var lowerDrawerPosition = position.Add(y: LegHeight + FloorThickness);
        scene.AddDrawer("Lower drawer", lowerDrawerPosition, ParticleEffect.Confetti);
        scene.AddDrawer("Upper drawer", lowerDrawerPosition.Add(y: DrawerSpacing), ParticleEffect.Stars);

        var top = position.Add(y: Height);
        scene.Add("Books", top.Add(x: -.3f)).AddRenderer(books);
        scene.AddFestiveBook(top.Add(x: -.4f));
        scene.Add(Toy.SnowGlobe(Festive.Ribbon), top.Add(x: .75f), scale: 1.2f).AddTapResponse(sound: "sfx_twinkle");
    }

    static void AddDrawer(this Scene scene, string name, Vector3 position, ParticleEffect effect)
    {
        var compartment = scene.Add(name, position);
        compartment.AddTouchArea(new Vector3(Width, DrawerHeight, .4f), new(0, DrawerHeight / 2, -.5f));
        compartment.AddSlidingPart("Drawer", drawer, openZ: -.6f, effect, new(0, .5f, -.7f)).waitOpenTime = 2;
    }

    static void AddFestiveBook(this Scene scene, Vector3 position)
    {
        var gap = scene.Add("Book", position);
        gap.AddTouchArea(new Vector3(.7f, 1, .8f), new(0, .45f, -.1f));
        gap.AddSlidingPart("Book", festiveBook, openZ: -.5f, ParticleEffect.Stars, new(0, .9f, -.3f));
    }

    /// <summary>Adds a part that slides out with a burst of particles when its place is tapped.</summary>
    /// <param name="openZ">Local z coordinate of the part when fully open, in units.</param>
    static TappableVFX_DECK AddSlidingPart(this SceneObject place, string name, Model model, float openZ, ParticleEffect effect,
        Vector3 effectPosition)
    {
        var furniture = place.AddTappableEffect<TappableVFX_DECK>(SFX.fe_christmas_confetti_burst, effectPosition, effect);
        furniture.drawer = place.AddPart(name, model).Transform;
        furniture.maxOpenZ = openZ;
        furniture.ignoresTapsWhileOpen = true;
        furniture.openSound = SFX.fe_drawer_open_close;
        furniture.closeSound = SFX.fe_drawer_open_close;
        return furniture;
    }

    // Draws the chest without its drawers.
    static void DrawFrame(MeshBuilder mesh)
    {
        const float TopThickness = .14f;
        const float WallThickness = .1f;
        const float InsideHeight = Height - LegHeight;
        mesh.SetPaint(wood.WithGloss(.35f));
        mesh.AddStandingBox(0, Height - TopThickness, 0, new(Width + .16f, TopThickness, Depth + .1f), edgeRadius: .05f);
        mesh.AddStandingBox(0, LegHeight, 0, new(Width, FloorThickness, Depth), edgeRadius: .03f);
        mesh.AddStandingBox(0, LegHeight, .46f, new(Width, InsideHeight - .1f, .08f), edgeRadius: .02f);
        mesh.ForBothSides((Width - WallThickness) / 2, x =>
            mesh.AddStandingBox(x, 0, 0, new(WallThickness, Height - .1f, Depth), edgeRadius: .03f));
        DrawDarkInside();

        void DrawDarkInside()
        {
            Vector3 size = new(Width - 2 * WallThickness, InsideHeight - .25f, .06f);
            mesh.SetPaint(Palette.Night.Mix(wood, .3f)).AddStandingBox(0, LegHeight + FloorThickness, .38f, size, edgeRadius: .01f);
        }
    }

    static void DrawDrawer(MeshBuilder mesh)
    {
        const float FrontWidth = Width - .22f;
        const float TrayDepth = .8f;
        const float TrayZ = -.06f;
        mesh.SetPaint(lightWood.WithGloss(.4f));
        mesh.AddBox(0, DrawerHeight / 2, -.5f, new(FrontWidth, DrawerHeight, .1f), edgeRadius: .06f);
        mesh.AddStandingBox(0, .05f, TrayZ, new(FrontWidth - .14f, .06f, TrayDepth), edgeRadius: .02f);
        mesh.ForBothSides(FrontWidth / 2 - .1f, x =>
            mesh.AddStandingBox(x, .05f, TrayZ, new(.06f, DrawerHeight * .7f, TrayDepth), edgeRadius: .02f));
        mesh.SetPaint(Festive.Gold.WithGloss(.7f));
        mesh.ForBothSides(.55f, x => mesh.AddSphere(new(x, DrawerHeight / 2, -.6f), radius: .1f, detail: 6));
    }

    // Draws a row of books with a gap for the festive book.
    static void DrawBooks(MeshBuilder mesh)
    {
        DrawBook(mesh, x: -.62f, height: .62f, Palette.Lagoon);
        DrawBook(mesh, x: -.4f, height: .7f, Festive.Gold);
        DrawBook(mesh, x: .22f, height: .66f, Festive.Fir);
        DrawBook(mesh, x: .44f, height: .58f, Palette.Plum);
    }

    static void DrawFestiveBook(MeshBuilder mesh)
    {
        DrawBook(mesh, x: 0, height: .84f, Festive.Ribbon, thickness: .3f);
        using var _ = mesh.PushTransform(0, .5f, -.36f);
        mesh.SetPaint(Festive.Gold.WithGloss(.5f));
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .12f), thickness: .05f, edgeRadius: .01f);
    }

    static void DrawBook(MeshBuilder mesh, float x, float height, Colour colour, float thickness = .2f) =>
        mesh.SetPaint(colour.WithGloss(.3f)).AddStandingBox(x, 0, 0, new(thickness, height, .6f), edgeRadius: .03f);
}
