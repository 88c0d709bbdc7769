using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// 3D models of the airport's toilet and X-ray cabin, which share their walls, roof sign and door. The front faces the positive z axis.
/// </summary>
static class CabinModels
{
    public const float ToiletHeight = 1.05f;
    public const float PlatformHeight = .3f;

    /// <summary>Height of the step in the X-ray machine. On it, children can look over the door.</summary>
    public const float XRayStepHeight = .65f;

    /// <summary>Width of the cabin doorway, in units. The door is slightly narrower.</summary>
    public const float DoorWidth = 2.8f;

    // Distance from the middle of a cabin to its side walls, in units.
    const float SideWallX = 1.58f;

    public static readonly Toy Toilet = CreateProp("Toilet", mesh =>
    {
        AddBooth(mesh, Palette.Blossom, lining: Palette.Milk.Mix(Palette.Blossom, .25f));
        AddToiletBowl(mesh);
        AddSign(mesh, Palette.Berry.Mix(Palette.Blossom, .3f), AddToiletSymbol);
    }, collisionShapes: []);

    public static readonly Toy XRay = CreateProp("X-ray", mesh =>
    {
        AddBooth(mesh, Palette.Ocean, lining: Palette.Night.Mix(Palette.Ocean, .4f));
        mesh.SetPaint(Palette.Sky).AddStandingBox(new(2, XRayStepHeight, 1.6f), edgeRadius: .1f);
        // Vertical row of lamps on each side.
        mesh.SetPaint(Palette.Lime.Unlit()).ForBothSides(SideWallX, x =>
        {
            for (int i = 0; i < 4; i++) mesh.AddSphere(new(x, 1 + i, 1.25f), radius: .12f, detail: 3);
        });
        AddSign(mesh, Palette.Night, AddBoneSymbol);
    }, collisionShapes: []);

    /// <summary>
    /// 3D model of a half-height cabin door, which hides the body of the visitor inside but not the face. The pivot is at the hinge.
    /// </summary>
    public static readonly Model Door = Model.Create(mesh =>
    {
        mesh.AddStandingBox(DoorWidth / 2, 0, 0, new(DoorWidth - .05f, 2.15f, .2f), edgeRadius: .09f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(2.62f, 1.1f, .16f), radius: .13f, detail: 3);
    });

    public static readonly Model ToiletDoorHeart = Model.Create(mesh => mesh.SetPaint(Palette.Milk)
        .AddExtruded(Symbols.CreateHeart(mesh, radius: .5f), thickness: .1f, edgeRadius: .04f));

    /// <summary>3D model of the X-ray machine's scan bar: a bar of light that moves across the screen on the door.</summary>
    public static readonly Model ScanBar =
        Model.Create(mesh => mesh.SetPaint(Palette.Lime.Unlit()).AddBox(new(2.3f, .12f, .08f), edgeRadius: .04f, steps: 1));

    static void AddBooth(MeshBuilder mesh, Colour frame, Colour lining)
    {
        mesh.SetPaint(lining).AddStandingBox(new(3.3f, PlatformHeight, 2.6f), edgeRadius: .1f);
        mesh.AddStandingBox(0, 0, -1.2f, new(3.2f, 4.5f, .2f), edgeRadius: .08f);
        mesh.SetPaint(frame).ForBothSides(SideWallX, x => mesh.AddStandingBox(x, 0, 0, new(.36f, 4.6f, 2.5f), edgeRadius: .16f));
        mesh.AddStandingBox(0, 4.4f, -.5f, new(3.6f, .4f, 1.7f), edgeRadius: .18f);
    }

    /// <summary>Adds a round sign with a white symbol to the roof of a cabin.</summary>
    static void AddSign(MeshBuilder mesh, Colour colour, Action<MeshBuilder> addSymbol)
    {
        using var middle = mesh.PushTransform(0, 5.3f, .2f);
        using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.SetPaint(colour).AddCylinder(radius: .7f, height: .16f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, 0, .2f)) addSymbol(mesh);
    }

    static void AddToiletSymbol(MeshBuilder mesh)
    {
        // Cistern, bowl and foot.
        mesh.AddBox(.3f, .16f, 0, new(.24f, .62f, .12f), edgeRadius: .05f, steps: 1);
        mesh.AddBox(-.04f, -.12f, 0, new(.84f, .24f, .12f), edgeRadius: .05f, steps: 1);
        mesh.AddBox(.1f, -.32f, 0, new(.36f, .3f, .12f), edgeRadius: .05f, steps: 1);
    }

    static void AddBoneSymbol(MeshBuilder mesh)
    {
        // Shaft of the bone, then two knobs at each end.
        mesh.AddTube(radius: .09f, segments: 7, new(-.28f, -.18f, 0), new(.28f, .18f, 0));
        mesh.ForBothSides(1, end => mesh.ForBothSides(.09f,
            offset => mesh.AddSphere(new(end * .32f - offset * .6f, end * .2f + offset, 0), radius: .13f, detail: 3)));
    }

    static void AddToiletBowl(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(new Vector3(0, PlatformHeight, .05f), segments: 20, edgeRadius: .1f,
            new(0, 0), new(.45f, 0), new(.4f, .25f), new(.72f, .62f), new(0, .62f));
        // Cistern and seat.
        mesh.AddStandingBox(0, .9f, -.85f, new(1.5f, 1.3f, .5f), edgeRadius: .14f);
        using (mesh.PushTransform(0, ToiletHeight - .08f, .05f)) mesh.SetPaint(Palette.Sky).AddFlatRing(radius: .6f, thickness: .13f);
    }
}
