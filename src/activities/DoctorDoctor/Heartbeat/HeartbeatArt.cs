using static Toybox.Toys.Practices.SvgPictures;
using Swallowed = Mobbi.DoctorDoctor.HeartbeatSceneController.Ailment;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures and models of the heartbeat scene: hearts, skeletons, the X-ray lens, the swallowed toys and the X-ray box.</summary>
static class HeartbeatArt
{
    public const float BoxWidth = 3;
    public const float BoxHeight = 4.5f;
    public const float BoxFrontZ = -.8f;

    const string BoneColour = "#E4FBFF";
    const string ScreenColour = "#0C3560";

    public static readonly Texture InactiveHeart =
        CreateHeartFace("#B8BED0", Line("M31 44 Q36 49 41 44 M59 44 Q64 49 69 44 M46 60 H54", Ink, width: 3));

    public static readonly Texture BadHeart = CreateHeartFace("#9BC53D",
        Circle(36, 44, radius: 5, Ink) + Circle(64, 44, radius: 3, Ink) + Line("M38 62 Q42 55 46 62 T54 62 T62 62", Ink, width: 3));

    public static readonly Texture GoodHeart = CreateHeartFace("#FF3B4E",
        Circle(36, 43, radius: 4, Ink) + Circle(64, 43, radius: 4, Ink) + FilledPath("M39 54 H61 Q59 68 50 68 Q41 68 39 54Z", Ink));

    public static readonly Texture ChildSkeleton = Render(768, CreateSkeleton(isChild: true));
    public static readonly Texture AdultSkeleton = Render(768, CreateSkeleton(isChild: false));
    public static readonly Texture ChildOnDoor = CreateDoorPicture(isChild: true);
    public static readonly Texture AdultOnDoor = CreateDoorPicture(isChild: false);

    public static readonly Texture Lens = Render(512, CreateLens());

    public static IPrefab GetToy(Swallowed swallowed) => swallowed switch
    {
        Swallowed.Bell => Toy.Bell(),
        Swallowed.SqueakyBall => Toy.BeachBall(),
        Swallowed.AlarmClock => Toy.AlarmClock(),
        Swallowed.Trumpet => Toy.Trumpet(),
        Swallowed.Frog => Toy.Animal("frog"),
        Swallowed.Phone => Toy.Telephone(),
        Swallowed.Whistle => CreateToy("Whistle", DrawWhistle),
        Swallowed.Radio => Toy.Radio(),
        Swallowed.Mouse => Toy.Animal("mouse"),
        Swallowed.Keys => Toy.Key(),
        _ => Toy.Lollipop(),
    };

    public static void DrawCabinet(MeshBuilder mesh)
    {
        Vector3 sideWallSize = new(.36f, BoxHeight, 1.9f);
        mesh.SetPaint(Palette.Milk).ForBothSides(BoxWidth / 2, x => mesh.AddStandingBox(x, 0, .15f, sideWallSize, edgeRadius: .14f));
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(0, BoxHeight - .1f, .1f, new(BoxWidth + .6f, .6f, 2.2f), edgeRadius: .22f);
        var glowingBlue = new Colour(0x38B8D8).WithGlow(.7f, coloured: true);
        mesh.SetPaint(glowingBlue).AddStandingBox(0, 0, 1, new(BoxWidth, BoxHeight, .2f), edgeRadius: .05f);
        DrawControlLights(mesh);
        // Dark dome of the siren.
        using (mesh.PushTransform(0, BoxHeight + .5f, 0)) mesh.SetPaint(Palette.Berry).AddSphere(default, radius: .48f);
    }

    /// <summary>Adds the door of the X-ray box to the mesh. The origin is at the hinge, on the right edge.</summary>
    public static void DrawDoor(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-BoxWidth / 2, .08f, 0);
        var outline = Symbols.CreateRectangle(mesh, BoxWidth, BoxHeight - .2f, cornerRadius: .3f);
        var window = Symbols.CreateRectangle(mesh, BoxWidth - .6f, BoxHeight - .8f, cornerRadius: .3f, bottom: .3f);
        mesh.SetPaint(Palette.Sky).AddExtruded(outline, thickness: .18f, edgeRadius: .06f, window);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-BoxWidth / 2 + .15f, 2, -.2f), radius: .2f, detail: 5);
    }

    /// <summary>Adds the geometry of the wall brick that shows the state of the patient's heart.</summary>
    public static void DrawHeartBrick(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, -1.1f, 0), scale: 1.25f))
            mesh.SetPaint(Palette.Poppy).AddBrick(width: 3, depth: 1, height: 1.76f);
        mesh.SetPaint(Palette.Milk.WithGlow(.5f)).AddBox(0, 0, -.5f, new(2.5f, 1.8f, .1f), edgeRadius: .04f);
    }

    static void DrawControlLights(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lime];
        foreach (var (i, colour) in colours.Index())
            mesh.SetPaint(colour.Unlit()).AddSphere(new(.6f * (i - 1), BoxHeight + .2f, -1), radius: .14f, detail: 4);
    }

    static void DrawWhistle(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot);
        mesh.AddSphere(new(.2f, .4f, 0), new Vector3(.4f, .4f, .28f));
        mesh.AddBox(-.3f, .66f, 0, new(1, .26f, .4f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.2f, .4f, -.24f), new Vector3(.12f, .12f, .06f), detail: 4);
    }

    static Texture CreateHeartFace(string colour, string face)
    {
        string highlight = Line("M17 30 Q19 18 30 17", "#FFFFFF", width: 5, attributes: "opacity='.6'");
        return Render(384, Heart(50, 52, size: 100, colour) + highlight + face);
    }

    static Texture CreateDoorPicture(bool isChild)
    {
        string placement = isChild ? "translate(-14 28) scale(1.28)" : "translate(-27 2) scale(1.54)";
        string skeleton = $"<g transform='{placement}'>{CreateSkeleton(isChild)}</g>";
        return Render(256, Rectangle(0, 0, width: 100, height: 154, cornerRadius: 10, ScreenColour) + skeleton, height: 154);
    }

    /// <summary>Creates the SVG of a friendly skeleton, in the pose of the patients' portraits.</summary>
    static string CreateSkeleton(bool isChild)
    {
        int neckY = isChild ? 47 : 43;
        int hipY = isChild ? 72 : 69;
        string rightHalf = CreateRibsAndLimbs(neckY, hipY);
        string leftHalf = $"<g transform='translate(100 0) scale(-1 1)'>{rightHalf}</g>";
        string spine = Line($"M50 {neckY - 4} V{hipY}", BoneColour, width: 3);
        return rightHalf + leftHalf + spine + CreateSkull(neckY - 20);
    }

    /// <summary>Creates the SVG markup for the skeleton's ribs, and for the arm and leg on the right side of the picture.</summary>
    static string CreateRibsAndLimbs(int neckY, int hipY)
    {
        string ribs = Line($"M50 {neckY + 5} q7 0 9 3 M50 {neckY + 10} q7 0 9 3 M50 {neckY + 15} q5 0 7 2", BoneColour, width: 2);
        string arm = $"M61 {neckY + 4} l7 5 m3 2 l5 4";
        string leg = $"M56 {hipY + 4} L58 82 M59 86 L60 90 M60 93 h6";
        string hand = Circle(80, neckY + 17, radius: 3, BoneColour);
        string hipJoint = Circle(54, hipY, radius: 4, BoneColour);
        return ribs + Line($"{arm} {leg}", BoneColour, width: 3) + hand + hipJoint;
    }

    static string CreateSkull(int y)
    {
        string head = Circle(50, y, radius: 15, BoneColour) + Rectangle(41, y + 7, width: 18, height: 11, cornerRadius: 5, BoneColour);
        string eyeSockets = Circle(44, y + 2, radius: 4, ScreenColour) + Circle(56, y + 2, radius: 4, ScreenColour);
        string pupils = Circle(45, y + 1, radius: 1, BoneColour) + Circle(57, y + 1, radius: 1, BoneColour);
        string mouth = Line($"M45 {y + 11} q5 5 10 0", ScreenColour, width: 1);
        return head + eyeSockets + pupils + mouth;
    }

    static string CreateLens()
    {
        string handle = Line("M26 74 L8 92", "#B52A26", width: 12) + Line("M25 73 L8 90", "#EE4B3E", width: 9);
        string rim = Circle(50, 51, radius: 33, "none", attributes: "stroke='#D89A10' stroke-width='6'")
            + Circle(50, 50, radius: 33, "none", attributes: "stroke='#FFD22E' stroke-width='5'");
        string reflection = Line("M27 42 Q30 31 41 27", "#FFFFFF", width: 2, attributes: "opacity='.6'");
        return handle + rim + reflection;
    }
}
