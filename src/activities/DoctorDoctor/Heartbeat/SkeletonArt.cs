using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the patients' skeletons, for the X-ray lens and the door of the X-ray box.</summary>
static class SkeletonArt
{
    /// <summary>Dark blue background colour of the X-rays.</summary>
    const string ScreenColour = "#0C3560";

    const string BoneColour = "#E4FBFF";

    /// <summary>Skeleton of a kid, in the same pose as the kids' portraits.</summary>
    public static readonly Texture ChildSkeleton = Render(768, CreateSkeleton(isChild: true));

    /// <summary>Skeleton of an adult, in the same pose as the adults' portraits.</summary>
    public static readonly Texture AdultSkeleton = Render(768, CreateSkeleton(isChild: false));

    /// <summary>X-ray of a kid, for the door of the X-ray box.</summary>
    public static readonly Texture ChildDoorPicture = CreateDoorPicture(isChild: true);

    /// <summary>X-ray of an adult, for the door of the X-ray box.</summary>
    public static readonly Texture AdultDoorPicture = CreateDoorPicture(isChild: false);

    static Texture CreateDoorPicture(bool isChild)
    {
        string placement = isChild ? "translate(-14 28) scale(1.28)" : "translate(-27 2) scale(1.54)";
        string skeleton = $"<g transform='{placement}'>{CreateSkeleton(isChild)}</g>";
        return Render(256, Rectangle(0, 0, width: 100, height: 154, cornerRadius: 10, ScreenColour) + skeleton, height: 154);
    }

    /// <summary>Creates the SVG of a friendly skeleton, in the same pose as the patients' portraits.</summary>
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
}
