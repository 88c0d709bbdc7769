using static Toybox.Toys.Practices.SvgPictures;
using Swallowed = Mobbi.DoctorDoctor.HeartbeatSceneController.Ailment;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures and models of the heartbeat room: hearts, skeletons, the lens, the swallowed toys and the X-ray box.</summary>
static class HeartbeatArt
{
    public const float BoxWidth = 3;
    public const float BoxHeight = 4.5f;
    public const float BoxFrontZ = -.8f;

    const string Bone = "#E4FBFF";
    const string Screen = "#0C3560";

    public static readonly Texture InactiveHeart =
        CreateHeartFace("#B8BED0", Line("M31 44 Q36 49 41 44 M59 44 Q64 49 69 44 M46 60 H54", Ink, 3));
    public static readonly Texture BadHeart =
        CreateHeartFace("#9BC53D", Circle(36, 44, 5, Ink) + Circle(64, 44, 3, Ink) + Line("M38 62 Q42 55 46 62 T54 62 T62 62", Ink, 3));
    public static readonly Texture GoodHeart = CreateHeartFace("#FF3B4E",
        Circle(36, 43, 4, Ink) + Circle(64, 43, 4, Ink) + FilledPath("M39 54 H61 Q59 68 50 68 Q41 68 39 54Z", Ink));

    public static readonly Texture ChildSkeleton = Render(768, Bones(isChild: true));
    public static readonly Texture AdultSkeleton = Render(768, Bones(isChild: false));
    public static readonly Texture ChildOnDoor = CreateDoorPicture(isChild: true);
    public static readonly Texture AdultOnDoor = CreateDoorPicture(isChild: false);

    public static readonly Texture Lens = Render(512, Line("M26 74 L8 92", "#B52A26", 12) + Line("M25 73 L8 90", "#EE4B3E", 9)
        + Circle(50, 51, 33, "none", "stroke='#D89A10' stroke-width='6'") + Circle(50, 50, 33, "none", "stroke='#FFD22E' stroke-width='5'")
        + Line("M27 42 Q30 31 41 27", "#FFFFFF", 2, "opacity='.6'"));

    public static IPrefab GetToy(Swallowed ailment) => ailment switch
    {
        Swallowed.Bell => Toy.Bell(),
        Swallowed.SqueakyBall => Toy.BeachBall(),
        Swallowed.AlarmClock => Toy.AlarmClock(),
        Swallowed.Trumpet => Toy.Trumpet(),
        Swallowed.Frog => Toy.Animal("frog"),
        Swallowed.Phone => Toy.Telephone(),
        Swallowed.Whistle => CreateToy("Whistle", Whistle),
        Swallowed.Radio => Toy.Radio(),
        Swallowed.Mouse => Toy.Animal("mouse"),
        Swallowed.Keys => Toy.Key(),
        _ => Toy.Lollipop(),
    };

    public static void AddCabinet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).ForBothSides(BoxWidth / 2, x => mesh.AddStandingBox(x, 0, .15f, new(.36f, BoxHeight, 1.9f), .14f));
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(0, BoxHeight - .1f, .1f, new(BoxWidth + .6f, .6f, 2.2f), .22f);
        mesh.SetPaint(new Colour(0x38B8D8).WithGlow(.7f, coloured: true)).AddStandingBox(0, 0, 1, new(BoxWidth, BoxHeight, .2f), .05f);
        foreach (var (i, colour) in new[] { Palette.Poppy, Palette.Honey, Palette.Lime }.Index())
            mesh.SetPaint(colour.Unlit()).AddSphere(new(.6f * (i - 1), BoxHeight + .2f, -1), .14f, detail: 4);
        using (mesh.PushTransform(0, BoxHeight + .5f, 0)) mesh.SetPaint(Palette.Berry).AddSphere(default, .48f);
    }

    /// <summary>Adds the door of the X-ray box. The origin is at the hinge, on the right edge.</summary>
    public static void AddDoor(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-BoxWidth / 2, .08f, 0);
        mesh.SetPaint(Palette.Sky).AddExtruded(Symbols.CreateBox(mesh, BoxWidth, BoxHeight - .2f, round: .3f), .18f, .06f,
            Symbols.CreateBox(mesh, BoxWidth - .6f, BoxHeight - .8f, round: .3f, low: .3f));
        mesh.SetPaint(Palette.Honey).AddSphere(new(-BoxWidth / 2 + .15f, 2, -.2f), .2f, detail: 5);
    }

    /// <summary>Adds the wall brick that shows the state of the heart.</summary>
    public static void AddHeartBrick(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, -1.1f, 0), scale: 1.25f)) mesh.SetPaint(Palette.Poppy).AddBrick(3, 1, height: 1.76f);
        mesh.SetPaint(Palette.Milk.WithGlow(.5f)).AddBox(0, 0, -.5f, new(2.5f, 1.8f, .1f), .04f);
    }

    static void Whistle(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot).AddSphere(new(.2f, .4f, 0), new Vector3(.4f, .4f, .28f));
        mesh.AddBox(-.3f, .66f, 0, new(1, .26f, .4f), .08f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.2f, .4f, -.24f), new Vector3(.12f, .12f, .06f), detail: 4);
    }

    static Texture CreateHeartFace(string colour, string face) =>
        Render(384, Heart(50, 52, 100, colour) + Line("M17 30 Q19 18 30 17", "#FFFFFF", 5, "opacity='.6'") + face);

    static Texture CreateDoorPicture(bool isChild) =>
        Render(256, Rectangle(0, 0, 100, 154, 10, Screen)
            + $"<g transform='translate({(isChild ? "-14 28) scale(1.28" : "-27 2) scale(1.54")})'>{Bones(isChild)}</g>", height: 154);

    /// <summary>Returns the SVG shapes of a friendly skeleton, in the pose of the patients' portraits.</summary>
    static string Bones(bool isChild)
    {
        int neck = isChild ? 47 : 43;
        int hip = isChild ? 72 : 69;
        int skull = neck - 20;
        string rightHalf = Line($"M50 {neck + 5} q7 0 9 3 M50 {neck + 10} q7 0 9 3 M50 {neck + 15} q5 0 7 2", Bone, 2)
            + Line($"M61 {neck + 4} l7 5 m3 2 l5 4 M56 {hip + 4} L58 82 M59 86 L60 90 M60 93 h6", Bone, 3) + Circle(80, neck + 17, 3, Bone)
            + Circle(54, hip, 4, Bone);
        string leftHalf = $"<g transform='translate(100 0) scale(-1 1)'>{rightHalf}</g>";
        return rightHalf + leftHalf + Line($"M50 {neck - 4} V{hip}", Bone, 3)
            + Circle(50, skull, 15, Bone) + Rectangle(41, skull + 7, 18, 11, 5, Bone) + Circle(44, skull + 2, 4, Screen)
                + Circle(56, skull + 2, 4, Screen)
            + Circle(45, skull + 1, 1, Bone) + Circle(57, skull + 1, 1, Bone) + Line($"M45 {skull + 11} q5 5 10 0", Screen, 1);
    }
}
