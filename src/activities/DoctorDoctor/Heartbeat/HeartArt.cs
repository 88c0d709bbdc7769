using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures and brick model of the heart on the wall, which shows the state of the patient's heart.</summary>
static class HeartArt
{
    /// <summary>Sleeping grey heart, shown before the examination.</summary>
    public static readonly Texture InactiveHeart =
        CreateHeartFace("#B8BED0", Line("M31 44 Q36 49 41 44 M59 44 Q64 49 69 44 M46 60 H54", Ink, width: 3));

    /// <summary>Green heart of a patient who has swallowed a toy.</summary>
    public static readonly Texture BadHeart = CreateHeartFace("#9BC53D",
        Circle(36, 44, radius: 5, Ink) + Circle(64, 44, radius: 3, Ink) + Line("M38 62 Q42 55 46 62 T54 62 T62 62", Ink, width: 3));

    /// <summary>Laughing red heart of a healthy patient.</summary>
    public static readonly Texture GoodHeart = CreateHeartFace("#FF3B4E",
        Circle(36, 43, radius: 4, Ink) + Circle(64, 43, radius: 4, Ink) + FilledPath("M39 54 H61 Q59 68 50 68 Q41 68 39 54Z", Ink));

    /// <summary>Adds the geometry of the wall brick that shows the state of the patient's heart.</summary>
    public static void DrawBrick(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, -1.1f, 0), scale: 1.25f))
            mesh.SetPaint(Palette.Poppy).AddBrick(width: 3, depth: 1, height: 1.76f);
        mesh.SetPaint(Palette.Milk.WithGlow(.5f)).AddBox(0, 0, -.5f, new(2.5f, 1.8f, .1f), edgeRadius: .04f);
    }

    static Texture CreateHeartFace(string colour, string face)
    {
        string highlight = Line("M17 30 Q19 18 30 17", "#FFFFFF", width: 5, attributes: "opacity='.6'");
        return Render(384, Heart(50, 52, size: 100, colour) + highlight + face);
    }
}
