using static Mobbi.HomeDecorating.KitchenScene;

namespace Mobbi.HomeDecorating;

/// <summary>Extension method for adding the kitchen floor and walls, and the view through the open window.</summary>
static class KitchenWalls
{
    const float SillHeight = .95f;
    const float WindowX = -.3f;

    // Size of the window's two casements, in toy units.
    const float CasementWidth = 3.4f;
    const float CasementHeight = 4.6f;

    /// <summary>Adds the floor, the back wall with its window, and the garden outside.</summary>
    public static void AddWalls(this KitchenScene scene)
    {
        var floorPattern = Pattern.Checks(KitchenToys.Lemon, Palette.Milk);
        FloorPanel floor = new(floorPattern) { FrontZ = KitchenToys.BackZ / scene.ToyScale, BackZ = BackWallZ / scene.ToyScale };
        scene.Add(floor, new(0, FloorHeight, 0));
        AddBackWall(scene);
        scene.Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()) { BackZ = 16 }, new(0, FloorHeight - .6f, BackWallZ + 3));
        AddCasement(scene, side: -1);
        AddCasement(scene, side: 1);
    }

    static void AddBackWall(KitchenScene scene)
    {
        WallWindow window = new(WindowX / scene.ToyScale, 2 * CasementWidth, CasementHeight, (SillHeight - FloorHeight) / scene.ToyScale);
        scene.Add(new WallPanel(Pattern.Plain(KitchenToys.Mint.Mix(Palette.Milk, .35f)))
        {
            LowerPattern = Pattern.Tiles(KitchenToys.Mint), LowerHeight = 9.6f, HasSkirting = false,
            Windows = [window with { Panes = (1, 1) }],
        }, new(0, FloorHeight, BackWallZ));
    }

    static void AddCasement(KitchenScene scene, int side)
    {
        float hingeX = WindowX + side * CasementWidth * scene.ToyScale;
        var window = new Casement(CasementWidth, CasementHeight) { OpensRight = side > 0, OpensAway = true };
        var casement = scene.Add(window, new(hingeX, SillHeight, BackWallZ - .12f)).Require<PassageDoor>();
        casement.doAudioClose = true;
        casement.openSound = SFX.default_mobbi_door_open;
        casement.closeSound = SFX.default_mobbi_door_close;
        casement.OnClose += () => Sound.PlayIfIdle(casement.closeSound, casement.Transform);
    }
}
